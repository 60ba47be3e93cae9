using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>The light of a place, for as long as the place is shown. Of several places, the last one lights the picture.</summary>
public sealed class LocalLight : SceneComponent
{
    static readonly List<LocalLight> shown = [];

    static LocalLight() => Statics.OnReset(shown.Clear);

    [Authored] Daylight light = Daylight.Noon;

    /// <summary>May change at any time; other places keep theirs.</summary>
    public Daylight Light
    {
        get => light;
        set
        {
            light = value;
            if (shown.Count > 0 && shown[^1] == this)
                Daylight.Current = value;
        }
    }

    protected internal override void OnEnabled()
    {
        shown.Add(this);
        Daylight.Current = light;
    }

    protected internal override void OnDisabled()
    {
        shown.Remove(this);
        Daylight.Current = shown.Count > 0 ? shown[^1].light : Daylight.Noon;
    }
}
