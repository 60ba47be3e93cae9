using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Cuts a hole into a dark mask where a control stands. Its material is made for it: "HighlightMask".</summary>
public class GuideHighlightMask : SceneComponent
{
    public enum Shape { NONE, Square, Circle, CircleSquare }

    [Authored] public Shape m_Shape = Shape.Square;
    [Authored] public RectTransform? m_Target;
    /// <summary>None: the one of the image.</summary>
    [Authored] public Material? m_Material;
    /// <summary>None: the one on the same object.</summary>
    [Authored] public RawImage? m_RawImage;
    /// <summary>How round the corners are, from 0 to 1.</summary>
    [Authored] public float m_RadiumRadio = 1;

    /// <summary>What can be seen of the list that the target lies on, as shares of the window.</summary>
    Vector4 m_Edge;
    bool m_IsDirty = true, m_NeedCheckEdge;

    public Shape shape { get => m_Shape; set => m_Shape = value; }
    public float radiumRadio { get => m_RadiumRadio; set => m_RadiumRadio = value; }

    public RectTransform? target
    {
        get => m_Target;
        set => (m_Target, m_IsDirty) = (value, true);
    }

    protected override void OnCreated()
    {
        m_RawImage ??= Object.Get<RawImage>();
        m_Material ??= m_RawImage?.Material;
        if (m_RawImage != null)
            (m_RawImage.Material, m_RawImage.Color) = (m_Material, new(0, 0, 0, 1));
    }

    protected override void OnFrame()
    {
        if (!m_Target.Exists() || m_Material == null)
            return;
        if (m_IsDirty)
            FindEdge(m_Target);
        var corners = RectTransformHelper.GetRectTransformViewPort(m_Target);
        var (middle, reach) = ((corners[0] + corners[1]) * 0.5f, (corners[1] - corners[0]) * 0.49f);
        m_Material.Set("_CenterX", middle.X).Set("_CenterY", middle.Y).Set("_Width", reach.X).Set("_Height", reach.Y)
            .Set("_Radio", Interface.Pixels.Y / Interface.Pixels.X).Set("_Shape", (int)m_Shape).Set("_CheckEdge", m_NeedCheckEdge ? 1 : -1);
        if (m_Shape == Shape.CircleSquare)
            m_Material.Set("_Radium", Math.Min(reach.X, reach.Y) * m_RadiumRadio);
        if (m_NeedCheckEdge)
            m_Material.Set("_Edge", m_Edge);
    }

    void FindEdge(RectTransform target)
    {
        m_IsDirty = false;
        var list = target.Object.GetAbove<ScrollView>();
        m_NeedCheckEdge = list != null;
        if (list != null && RectTransformHelper.GetRectTransformViewPort(list.RectTransform) is [var low, var high])
            m_Edge = new(low, high.X, high.Y);
    }
}
