using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Bends the picture beside it to four corners of its own: bottom left, top left, top right, bottom right.</summary>
public sealed class UIMeshModify : SceneComponent, IQuadEffect
{
    [Authored] public Vector3[] m_BindPos = [];

    public void Change(Span<Quad> quads, RectTransform place)
    {
        if (m_BindPos.Length < 4 || quads.Length == 0)
            return;
        ref var quad = ref quads[0];
        quad.BottomLeft = Corner(0);
        quad.TopLeft = Corner(1);
        quad.TopRight = Corner(2);
        quad.BottomRight = Corner(3);
        quad.Color = Vector4.One;
        // A stretched picture has more of them.
        foreach (ref var other in quads[1..])
            other.Color = Vector4.Zero;

        Vector2 Corner(int index) => place.ToScreen(new(m_BindPos[index].X, m_BindPos[index].Y));
    }
}
