using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    /// <summary>Holds the pose of a moment of the clip, from 0 at its beginning to 1 at its end.</summary>
    public static void SampleAnim(this AnimationMixer animator, string stateName, float normalizedTime, int layer = 0)
    {
        if (Assets.Get<Clip>(stateName) is { } clip)
            animator.Layers[layer].Play(clip).Freeze(normalizedTime * clip.Seconds);
    }

    public static void PlayAnim(this AnimationMixer animator, string stateName)
    {
        if (Assets.Get<Clip>(stateName) is { } clip)
            animator.Play(clip);
    }
}
