namespace Quillmar.Content;

/// <summary>The light of a place, for as long as the place is shown.</summary>
public sealed class LocalLight : SceneComponent
{
    [Authored] public Daylight Light = Daylight.Noon;

    Daylight before = Daylight.Noon;

    protected override void OnEnabled() => (before, Daylight.Current) = (Daylight.Current, Light);

    protected override void OnDisabled()
    {
        if (Daylight.Current == Light)
            Daylight.Current = before;
    }
}
