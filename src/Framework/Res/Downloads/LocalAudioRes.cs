using System.Collections;
using System.IO;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A <see cref="Sound"/> from a WAV file of the player's.</summary>
public sealed class LocalAudioRes : AbstractRes
{
    public const string PREFIX_KEY = "LocalMusic:";

    public string localResPath { get; private set; } = "";

    public static LocalAudioRes Allocate(string name)
    {
        var res = ObjectPool<LocalAudioRes>.S.Allocate();
        (res.name, res.localResPath) = (name, name[PREFIX_KEY.Length..]);
        return res;
    }

    public override void LoadAsync()
    {
        if (CheckLoadAble())
            PostLoad();
    }

    protected override IEnumerator Load()
    {
        var path = localResPath;
        if (path == "")
            yield break;
        yield return Work(() => File.Exists(path) ? WaveFile.Read(path) : null, clip => asset = clip == null ? null : new Sound(clip.Name, [clip]));
        if (asset == null)
            Log.w($"Res:{path}, WWW Errors:There is no sound that can be played.");
    }

    protected override void OnReleaseRes() => asset = null;

    public override void Recycle2Cache() => ObjectPool<LocalAudioRes>.S.Recycle(this);

    public override void OnCacheReset()
    {
        base.OnCacheReset();
        localResPath = "";
    }
}
