namespace Quillmar.Content;

/// <summary>Lets a figure do one thing for ever: somebody who only fills the picture.</summary>
public sealed class Pastime : SceneComponent
{
    [Authored] public Clip Clip = null!;

    protected override void OnStarted()
    {
        // Not all in step.
        var playing = Object.Get<AnimationMixer>()!.Play(Clip);
        playing.Time = Clip.Seconds * Chance.At(Object.Id);
    }
}
