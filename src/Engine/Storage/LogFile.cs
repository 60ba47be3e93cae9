using System;
using System.IO;

namespace Quillmar.Engine;

/// <summary>Keeps the log of the last run in the data folder, for whoever looks for a fault.</summary>
public sealed class LogFile : IDisposable
{
    /// <summary>A fault in every frame must not fill the disk.</summary>
    const int MostLetters = 2_000_000;

    readonly StreamWriter file = new(Begin(DataFolder.Of("log.txt"))) { AutoFlush = true };
    int room = MostLetters;

    LogFile() => EngineLog.Written += Write;

    static FileStream Begin(string path)
    {
        SafeFile.MakeRoom(path);
        try
        {
            // A hard link of that name would lead to a file elsewhere.
            File.Delete(path);
        }
        catch (IOException) when (OperatingSystem.IsWindows())
        {
            // Somebody looks into it.
        }
        return new(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
    }

    /// <summary>None if the data folder takes no files.</summary>
    public static LogFile? Open()
    {
        try
        {
            return new();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    void Write(string text, string stack, LogKind kind)
    {
        var line = $"{DateTime.Now:HH:mm:ss} {kind}: {text}\n{stack}".TrimEnd();
        lock (file)
            try
            {
                if (room <= 0)
                    return;
                room -= line.Length;
                file.WriteLine(line);
            }
            catch (IOException)
            {
                // The disk is full; the game goes on without its log.
                room = 0;
            }
    }

    public void Dispose()
    {
        EngineLog.Written -= Write;
        lock (file)
        {
            room = 0;
            file.BaseStream.Dispose();
        }
    }
}
