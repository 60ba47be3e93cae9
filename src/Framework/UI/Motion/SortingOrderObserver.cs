using Quillmar.Engine;

namespace Tolvane;

/// <summary>Keeps the canvas of an effect at its place before or behind another one, wherever the panel comes to lie.</summary>
public class SortingOrderObserver : SceneComponent
{
    [Authored] public Canvas? m_TargetCanvas;
    [Authored] public int m_OrderOffset;

    /// <summary>Draws the effect.</summary>
    [Authored] public Canvas? m_Renderer;

    /// <summary>The canvases of the panel have new orders.</summary>
    public virtual void OnSortingOrderUpdate()
    {
        if (m_Renderer != null && m_TargetCanvas != null)
            m_Renderer.SortingOrder = m_TargetCanvas.SortingOrder + m_OrderOffset;
    }
}
