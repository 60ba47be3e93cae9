/*
 * Queues itself with ResDownloader, which reports progress, has the bytes checked and finally
 * calls OnDownLoadResult. SetUpdateInfo has to come between Allocate and LoadAsync: without url
 * and path LoadAsync returns and tells nobody.
 */
using System;

namespace Tolvane;

/// <summary>A file that is fetched to a place on the disk. It holds no asset.</summary>
public sealed class HotUpdateRes : AbstractRes, IDownloadTask
{
    public const string PREFIX_KEY = "HotUpdateRes:";

    Func<byte[], bool>? m_Checker;
    int m_TotalSize = 1, m_DownloadSize;

    public string localResPath { get; private set; } = "";
    public string url { get; private set; } = "";
    public int fileSize { get; private set; }
    public bool needDownload => refCount > 0;
    public bool logError => false;

    public static HotUpdateRes Allocate(string name)
    {
        var res = ObjectPool<HotUpdateRes>.S.Allocate();
        res.name = name;
        return res;
    }

    /// <param name="checker">Whether the file is the right one; the old one stays if it is not.</param>
    public void SetUpdateInfo(string localPath, string url, int fileSize, Func<byte[], bool>? checker) =>
        (localResPath, this.url, this.fileSize, m_Checker) = (localPath, url, fileSize, checker);

    public override void LoadAsync()
    {
        if (!CheckLoadAble() || url == "" || localResPath == "")
            return;
        // State and progress are set before the hand-over, so that nothing the downloader reports
        // is overwritten here. The progress of an earlier use is wiped as well.
        resState = eResState.kLoading;
        SetDownloadProgress(0, 0);
        ResDownloader.S.AddDownloadTask(this);
    }

    /// <summary>
    /// The added 1 keeps CalculateProgress from dividing by zero while the size is unknown: 0 of 0
    /// gives 0/1, and 300 of 399 gives 300/400 = 0.75.
    /// </summary>
    public void SetDownloadProgress(int totalSize, int downloadSize) => (m_TotalSize, m_DownloadSize) = (totalSize + 1, downloadSize);

    protected override float CalculateProgress() => (float)m_DownloadSize / m_TotalSize;

    public bool OnValidCheck(byte[] content) => m_Checker?.Invoke(content) ?? true;

    public void OnDownLoadResult(bool result)
    {
        // If nobody holds it any more, even a stored file counts as failed; the file itself stays
        // on the disk.
        if (result && refCount > 0)
            resState = eResState.kReady;
        else
            OnResLoadFaild();
    }

    public override void Recycle2Cache() => ObjectPool<HotUpdateRes>.S.Recycle(this);

    public override void OnCacheReset()
    {
        base.OnCacheReset();
        (localResPath, url, m_Checker) = ("", "", null);
    }
}
