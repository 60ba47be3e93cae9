using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows how to walk: a hand draws circles with the knob, and the keys of its direction go down.</summary>
public class GuideJoystickPanel : AbstractPanel
{
    const float Seconds = 2, Radius = 85, Lean = 0.38f;

    static readonly Vector2[] directions = [Vector2.UnitY, -Vector2.UnitX, -Vector2.UnitY, Vector2.UnitX];

    [Authored] public RectTransform m_TrsKnob = null!;
    /// <summary>W, A, S and D as they look when pressed.</summary>
    [Authored] public SceneObject[] m_ObjKeysDown = null!;

    protected override void OnFrame()
    {
        var (right, up) = Math.SinCos(Clock.RealNow * Math.Tau / Seconds);
        var way = new Vector2((float)right, (float)up);
        m_TrsKnob.AnchoredPosition = way * Radius;
        for (var i = 0; i < directions.Length; i++)
            m_ObjKeysDown[i].SetActive(Vector2.Dot(way, directions[i]) > Lean);
    }
}
