namespace Quillmar.Engine;

/// <summary>
/// Where a part is at a moment from 0 to 1, seen from where it rests: moved, turned in degrees, grown by a share of its size.
/// </summary>
public readonly record struct PartKey(float At, Vector3 Shift = default, Vector3 Turn = default, Vector3 Growth = default);

/// <summary>The keys of one part, by its path below the object; "" is the object itself.</summary>
public sealed record PartTrack(string Part, params PartKey[] Keys);

/// <summary>A movement of an object's parts: a lid that rattles, a button that beckons.</summary>
public sealed record ObjectClip(float Seconds, params PartTrack[] Tracks) : IShared
{
    /// <summary>Else it ends in its last keys and stays there.</summary>
    public bool Loops { get; init; } = true;

    /// <summary>How parts go from key to key.</summary>
    public Ease Ease { get; init; } = Ease.InOutSine;

    internal PartKey KeyOf(PartTrack track, float at, bool loops)
    {
        var (from, to, way) = Moments.Around(track.Keys, static key => key.At, at, loops);
        var share = Ease.At(way);
        return new(at, Vector3.Lerp(from.Shift, to.Shift, share),
            Vector3.Lerp(from.Turn, to.Turn, share), Vector3.Lerp(from.Growth, to.Growth, share));
    }
}
