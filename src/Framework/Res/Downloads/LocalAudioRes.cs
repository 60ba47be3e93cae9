/*
 * Reads the file through Work and wraps the clip in a Sound; a missing file gives no clip, and so
 * a warning and no asset.
 */
using System.Collections;
using System.IO;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A <see cref="Sound"/> from a WAV file of the player's.</summary>
public sealed class LocalAudioRes : FetchedRes
{
    public const string PREFIX_KEY = "LocalMusic:";

    /// <summary>
    /// The name without its prefix is the path itself: "LocalMusic:music/a.wav" reads
    /// "music/a.wav".
    /// </summary>
    public override string localResPath => url;

    public static LocalAudioRes Allocate(string name) => Allocate<LocalAudioRes>(name, PREFIX_KEY);

    protected override IEnumerator Load()
    {
        var path = localResPath;
        yield return Work(() => File.Exists(path) ? WaveFile.Read(path) : null,
            clip => asset = clip == null ? null : new Sound(clip.Name, [clip]));
        if (asset == null)
            Complain("There is no sound that can be played.");
    }

    public override void Recycle2Cache() => ObjectPool<LocalAudioRes>.S.Recycle(this);
}
