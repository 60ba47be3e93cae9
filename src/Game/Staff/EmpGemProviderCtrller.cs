/*
 * Plays the sitting clip whenever the object is enabled and stops the mixer when it is disabled.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The one who sits in the gem workshop and cuts.</summary>
public sealed class EmpGemProviderCtrller : SceneComponent
{
    [Authored] public RoleAnimSO m_AnimSO = null!;
    [Authored] public int m_UpperMask = Pose.UpperBody;

    AnimationMixer? m_AnimMixer;

    protected override void OnCreated()
    {
        // Finds the mixer on inactive children too. If there is none, the calls on it are skipped.
        m_AnimMixer = Object.GetBelow<AnimationMixer>(includeInactive: true);
        m_AnimMixer?.Layers[1].Mask = m_UpperMask;
    }

    protected override void OnEnabled() => m_AnimMixer?.Play(m_AnimSO.sitClip, 0.2f, FadeMode.FromStart);
    protected override void OnDisabled() => m_AnimMixer?.Stop();
}
