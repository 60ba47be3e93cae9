using System.Collections;
using System.Text;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A text from the network, as the raw asset.</summary>
public sealed class NetTextRes : AbstractRes
{
    public const string PREFIX_KEY = "NetText:";

    string m_Url = "";
    string? m_RawAsset;
    Download? download;

    public override object? rawAsset => m_RawAsset;
    public string url => m_Url;

    public static NetTextRes Allocate(string name)
    {
        var res = ObjectPool<NetTextRes>.S.Allocate();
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
        using (download = Download.Start(m_Url))
        {
            yield return Wait.For(() => download.IsDone);
            if (download.Content is { } content)
                m_RawAsset = Encoding.UTF8.GetString(content);
            else
                Log.w($"Res:{m_Url}, WWW Errors:{download.Error}");
        }
    }

    protected override float CalculateProgress() => download?.Progress ?? 0;

    protected override void OnReleaseRes() => m_RawAsset = null;

    public override void Recycle2Cache() => ObjectPool<NetTextRes>.S.Recycle(this);

    public override void OnCacheReset()
    {
        base.OnCacheReset();
        (m_Url, download) = ("", null);
    }
}
