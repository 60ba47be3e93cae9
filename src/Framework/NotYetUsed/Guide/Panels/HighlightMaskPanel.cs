using System;

namespace Tolvane;

/// <summary>Darkens the screen. Argument: who wants to know its place among all canvases, to lift something above it.</summary>
public class HighlightMaskPanel : AbstractPanel
{
    Action<int>? m_OnSortingLayerUpdateListener;

    protected internal override void OnPanelOpen(params object[] args)
    {
        if (args.Length > 0)
            m_OnSortingLayerUpdateListener = args[0] as Action<int>;
        OnSortingLayerUpdate();
    }

    protected internal override void OnSortingLayerUpdate() => m_OnSortingLayerUpdateListener?.Invoke(sortingOrder);
}
