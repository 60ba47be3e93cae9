using System;
using System.Collections;
using System.IO;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A <see cref="Texture"/> from the network. It is kept as a file, so that it is fetched only once.</summary>
public sealed class NetImageRes : AbstractRes
{
    public const string PREFIX_KEY = "NetImage:";

    string m_Url = "";
    Download? download;

    public string url => m_Url;

    /// <summary>Where its file is, or will be.</summary>
    public string localResPath => FilePath.persistentDataPath4Photo + "Photo_" + StableHash.Of(m_Url);

    public static NetImageRes Allocate(string name)
    {
        var res = ObjectPool<NetImageRes>.S.Allocate();
        (res.name, res.m_Url) = (name, name[PREFIX_KEY.Length..]);
        return res;
    }

    public override void LoadAsync()
    {
        if (CheckLoadAble())
            PostLoad();
    }

    protected override IEnumerator Load()
    {
        if (m_Url == "")
            yield break;
        var file = localResPath;
        yield return Work(() => ReadKept(file), texture => asset = texture);
        if (asset != null)
            yield break;
        using (download = Download.Start(m_Url))
        {
            yield return Wait.For(() => download.IsDone);
            if (download.Content is { } content)
                yield return Work(() => Keep(content, file), texture => asset = texture);
            if (asset == null)
                Log.w($"Res:{m_Url}, WWW Errors:{(download.Content == null ? download.Error : "This is no picture.")}");
        }
    }

    static Texture? ReadKept(string file)
    {
        if (!File.Exists(file))
            return null;
        var texture = Photograph.Read(File.ReadAllBytes(file));
        if (texture == null)
            File.Delete(file);
        return texture;
    }

    static Texture? Keep(byte[] content, string file)
    {
        if (Photograph.Read(content) is not { } texture)
            return null;
        // Beside it first: half a file must never look like a whole one.
        var beside = $"{file}.{Guid.NewGuid():N}";
        File.WriteAllBytes(beside, texture.ToPng());
        File.Move(beside, file, overwrite: true);
        return texture;
    }

    protected override float CalculateProgress() => download?.Progress ?? 0;

    protected override void OnReleaseRes() => asset = null;

    public override void Recycle2Cache() => ObjectPool<NetImageRes>.S.Recycle(this);

    public override void OnCacheReset()
    {
        base.OnCacheReset();
        (m_Url, download) = ("", null);
    }
}
