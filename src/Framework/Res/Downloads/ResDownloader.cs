/*
 * AddDownloadTask puts tasks in a queue that a single routine, Run, empties; it is started when
 * none is at work. Fetch watches one download frame by frame and passes the bytes to TryStore,
 * which checks and writes them. Each task taken from the queue is told its result, also one that
 * was no longer needed.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Fetches files one after another. A file takes its place only when it is complete and was found right.</summary>
public sealed class ResDownloader : TMonoSingleton<ResDownloader>
{
    readonly Queue<IDownloadTask> tasks = [];
    bool isWorking;

    public void AddDownloadTask(IDownloadTask task)
    {
        tasks.Enqueue(task);
        if (!isWorking)
            StartRoutine(Run());
    }

    IEnumerator Run()
    {
        isWorking = true;
        while (tasks.TryDequeue(out var task))
        {
            // An iterator cannot return a result, so Fetch reports success through the callback.
            // Without that call the task counts as failed.
            var isFetched = false;
            if (task.needDownload)
                yield return Fetch(task, () => isFetched = true);
            Guard.Run(() => task.OnDownLoadResult(isFetched));
        }
        isWorking = false;
    }

    static IEnumerator Fetch(IDownloadTask task, Action succeed)
    {
        // The limit is 256 MiB, or the task's own size if that is larger. Leaving the method
        // disposes the download, which cancels one still running.
        using var download = Download.Start(task.url, Math.Max(task.fileSize, 256 << 20));
        while (!download.IsDone && task.needDownload)
        {
            task.SetDownloadProgress(download.Size, download.Loaded);
            yield return null;
        }
        if (!task.needDownload)
            yield break;
        var problem = download.Error;
        if (download.Content is { } content && TryStore(task, content, ref problem))
            succeed();
        else if (task.logError)
            Log.w($"Res:{task.url}, WWW Errors:{problem}");
    }

    static bool TryStore(IDownloadTask task, byte[] content, ref string problem)
    {
        try
        {
            // The check comes before the write, so a wrong file never replaces the old one.
            if (task.OnValidCheck(content))
            {
                SafeFile.Write(task.localResPath, content);
                return true;
            }
            problem = "This is not the right file.";
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            problem = exception.Message;
        }
        return false;
    }
}
