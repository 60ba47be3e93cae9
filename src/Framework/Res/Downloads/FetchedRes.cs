using System;
using System.IO;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A resource that fetches its payload by itself, from the address that follows the prefix in its name.</summary>
public abstract class FetchedRes : AbstractRes, IDownloadTask
{
    /// <summary>While it waits for the network.</summary>
    protected Download? download;

    public string url { get; private set; } = "";

    /// <summary>Where its file is, or would be.</summary>
    public virtual string localResPath => FilePath.persistentDataPath4Photo + "Photo_" + StableHash.Of(url);
    public bool needDownload => refCount > 0;
    public int fileSize => 1;
    public bool logError => true;

    protected static T Allocate<T>(string name, string prefix) where T : FetchedRes, new()
    {
        var res = ObjectPool<T>.S.Allocate();
        res.name = name;
        res.SetUrl(name.StartsWith(prefix, StringComparison.Ordinal) ? name[prefix.Length..] : name);
        return res;
    }

    /// <summary>An empty one is ignored.</summary>
    public void SetUrl(string url)
    {
        if (!string.IsNullOrEmpty(url))
            this.url = url;
    }

    public override void LoadAsync()
    {
        if (CheckLoadAble())
            OnDownLoadResult(true);
    }

    /// <summary>With true it goes on to read its payload.</summary>
    public void OnDownLoadResult(bool result)
    {
        if (result && url != "")
            PostLoad();
        else
            OnResLoadFaild();
    }

    public void SetDownloadProgress(int totalSize, int downloadSize) { }
    public bool OnValidCheck(byte[] content) => true;

    protected override float CalculateProgress() => download?.Progress ?? 0;

    /// <summary>Only a warning: having no network is nothing special.</summary>
    protected void Complain(string problem) => Log.w($"Res:{url}, WWW Errors:{problem}");

    /// <summary>The picture that was fetched earlier; none if it is not there or damaged.</summary>
    protected static Texture? ReadKept(string file)
    {
        if (!File.Exists(file))
            return null;
        var texture = Photograph.Read(File.ReadAllBytes(file));
        if (texture == null)
            File.Delete(file);
        return texture;
    }

    protected static void Keep(string file, byte[] content)
    {
        try
        {
            SafeFile.Write(file, content);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.w("A picture is shown, but cannot be kept: " + exception.Message);
        }
    }

    protected override void OnReleaseRes() => asset = null;

    public override void OnCacheReset()
    {
        base.OnCacheReset();
        (url, download) = ("", null);
    }
}
