using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The first of its siblings are paler.</summary>
public sealed class AlphaGradient : SceneComponent
{
    /// <summary>None: the one on the same object.</summary>
    [Authored] public Graphic? m_Target;
    [Authored] public float m_MaxStep = 0.2f;

    protected override void OnCreated() => m_Target ??= Object.Get<Graphic>();

    protected override void OnFrame()
    {
        if (m_Target == null || Transform.Parent is not { ChildCount: var count })
            return;
        var step = MathF.Min(m_MaxStep, 1f / count);
        m_Target.Alpha = Math.Clamp(1 - step * (count - Transform.SiblingIndex), 0.2f, 1);
    }
}
