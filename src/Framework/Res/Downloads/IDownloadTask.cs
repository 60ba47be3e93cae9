namespace Tolvane;

/// <summary>A file that a <see cref="ResDownloader"/> fetches.</summary>
public interface IDownloadTask
{
    /// <summary>Where the file belongs.</summary>
    string localResPath { get; }
    /// <summary>Somebody still wants it.</summary>
    bool needDownload { get; }
    string url { get; }
    int fileSize { get; }
    bool logError { get; }
    void SetDownloadProgress(int totalSize, int downloadSize);
    /// <summary>Once for each download.</summary>
    void OnDownLoadResult(bool result);
    bool OnValidCheck(byte[] content);
}
