using Quillmar.Engine;

namespace Tolvane;

/// <summary>Lifts a control above a mask that darkens all the rest.</summary>
public sealed class ControlLift
{
    /// <summary>Panels sort their canvases again and again.</summary>
    const float RepeatSeconds = 0.1f;

    bool m_IsCreateGraphicRaycaster;
    Canvas? m_Canvas;
    TouchCaster? m_GraphicRaycaster;
    /// <summary>-1: the canvas is ours.</summary>
    int m_CanvasPreSortingOrder = -1;
    int m_PanelOrder, timer = -1;

    public void Lift(SceneObject node)
    {
        m_Canvas = node.Get<Canvas>();
        m_CanvasPreSortingOrder = m_Canvas?.SortingOrder ?? -1;
        m_Canvas ??= node.Add<Canvas>();
        m_Canvas.OverridesSorting = true;
        m_GraphicRaycaster = node.Get<TouchCaster>();
        m_IsCreateGraphicRaycaster = m_GraphicRaycaster == null;
        if (!m_IsCreateGraphicRaycaster)
            return;
        m_GraphicRaycaster = node.Add<TouchCaster>();
        if (node.GetAbove<AbstractPage>() is { } page)
            UIMgr.S.SetPanelStateDirtyByPanelId(page.GetParentPanelID());
    }

    /// <summary>The mask has this place among all canvases.</summary>
    public void OnSortingOrderUpdate(int order)
    {
        m_PanelOrder = order;
        Raise();
    }

    void Raise()
    {
        Timer.S.Cancel(timer);
        timer = -1;
        if (!m_Canvas.Exists())
            return;
        (m_Canvas.OverridesSorting, m_Canvas.SortingOrder) = (true, m_PanelOrder + 1);
        timer = Timer.S.Post2Scale(_ => Raise(), RepeatSeconds);
    }

    /// <summary>The control goes back to its place.</summary>
    public void Lower()
    {
        Timer.S.Cancel(timer);
        timer = -1;
        if (m_IsCreateGraphicRaycaster && m_GraphicRaycaster.Exists())
            m_GraphicRaycaster.Destroy();
        if (m_Canvas.Exists() && m_CanvasPreSortingOrder < 0)
            m_Canvas.Destroy();
        else
            m_Canvas?.SortingOrder = m_CanvasPreSortingOrder;
        (m_GraphicRaycaster, m_Canvas) = (null, null);
    }
}
