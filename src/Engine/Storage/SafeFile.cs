using System;
using System.Collections.Generic;
using System.IO;
using System.Threading;

namespace Quillmar.Engine;

/// <summary>
/// Files that survive a crash at any moment: the new version is written beside the old one and swapped in, and the
/// old one stays as the last good copy. A damaged file is kept aside, never dropped.
/// </summary>
public static class SafeFile
{
    internal const string Last = ".bak";
    const string New = ".new", Damaged = ".damaged";

    /// <summary>A hundred times as much as the richest player has.</summary>
    const int MostBytes = 64 << 20;

    /// <summary>Another program, such as one that looks for viruses, holds a file only for a moment.</summary>
    const int Tries = 20, MillisecondsBetween = 100;

    /// <summary>Still in their places, since another program holds them. They must not take the place of the last good copy.</summary>
    static readonly HashSet<string> damaged = [];

    static SafeFile() => Statics.OnReset(damaged.Clear);

    /// <summary>Throws if the disk does not take it; the old version is then untouched.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        WriteAside(path, content, isFlushed: true);
        // Between these two moves only the last good copy is there; reading falls back to it.
        if (File.Exists(path) && !damaged.Contains(path))
            File.Move(path, path + Last, overwrite: true);
        File.Move(path + New, path, overwrite: true);
        damaged.Remove(path);
    }

    /// <summary>The new version takes the place of the old one in a single step. No copy is kept.</summary>
    /// <param name="isOnlyCopy">
    /// Also a power failure leaves one of the two, whole, and no program that holds them for a moment gets in the way.
    /// </param>
    internal static void Replace(string path, ReadOnlySpan<byte> content, bool isOnlyCopy)
    {
        WriteAside(path, content, isOnlyCopy);
        for (var tries = isOnlyCopy ? 1 : Tries; ; tries++)
            try
            {
                File.Move(path + New, path, overwrite: true);
                return;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException && tries < Tries)
            {
                Thread.Sleep(MillisecondsBetween);
            }
    }

    static void WriteAside(string path, ReadOnlySpan<byte> content, bool isFlushed)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        // A hard link of that name would lead to a file elsewhere.
        File.Delete(path + New);
        using var file = new FileStream(path + New, FileMode.CreateNew, FileAccess.Write);
        file.Write(content);
        file.Flush(isFlushed);
    }

    public static bool Exists(string path) => File.Exists(path) || File.Exists(path + Last);

    /// <summary>
    /// Answers the newest version that the parser accepts, else null. The parser answers null, or throws, for damaged
    /// content; that file is set aside and one line is logged.
    /// </summary>
    public static T? Read<T>(string path, Func<byte[], T?> parse) where T : class
    {
        foreach (var candidate in (ReadOnlySpan<string>)[path, path + Last])
        {
            byte[]? content = null;
            Guard.Run(() => content = ReadPatiently(candidate));
            if (content == null)
                continue;
            if (Try(parse, content, out var problem) is { } read)
                return read;
            PutAside(path, candidate, content, problem);
            Guard.Run(() => File.Delete(candidate));
            if (candidate == path && File.Exists(path))
                damaged.Add(path);
        }
        return null;
    }

    /// <summary>None if there is no such file. Throws if it cannot be read for a while: that says nothing about its content.</summary>
    internal static byte[]? ReadPatiently(string path)
    {
        MakeRoom(path);
        MakeRoom(path + New);
        if (File.Exists(path) && LengthOf(path) == 0)
            return [];
        for (var tries = 1; ; tries++)
            try
            {
                return File.ReadAllBytes(path);
            }
            catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
            {
                return null;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException && tries < Tries)
            {
                Thread.Sleep(MillisecondsBetween);
            }
    }

    /// <summary>
    /// Of the file there, or the one that a link leads to. A pipe has none, and whoever opens one waits for somebody to write.
    /// </summary>
    public static long LengthOf(string path)
    {
        try
        {
            var target = File.Exists(path) ? File.ResolveLinkTarget(path, returnFinalTarget: true) ?? new FileInfo(path) : null;
            return target is FileInfo { Exists: true } file ? file.Length : 0;
        }
        catch (IOException) when (new FileInfo(path).LinkTarget != null)
        {
            // It leads back to itself.
            return 0;
        }
    }

    internal static T? Try<T>(Func<byte[], T?> parse, byte[] content, out string problem) where T : class
    {
        problem = "it cannot be understood";
        try
        {
            return parse(content);
        }
        catch (Exception exception)
        {
            problem = exception.Message;
            return null;
        }
    }

    /// <summary>Keeps the content for whoever can still make something of it. The file itself stays where it is.</summary>
    internal static void PutAside(string path, string candidate, byte[] content, string problem)
    {
        var aside = Free(path + Damaged);
        EngineLog.Warning(
            $"{candidate} is damaged ({problem}); it is kept as {Path.GetFileName(aside)}, and the last good copy is used if there is one");
        Guard.Run(() => File.WriteAllBytes(aside, content));
    }

    /// <summary>The game has never written a folder there, nor so much, and could neither read nor replace it.</summary>
    internal static void MakeRoom(string path)
    {
        if (!Directory.Exists(path) && LengthOf(path) <= MostBytes)
            return;
        var aside = Free(path + Damaged);
        EngineLog.Warning($"{path} is no file of the game; it is kept as {Path.GetFileName(aside)}");
        Guard.Run(() => Directory.Move(path, aside));
    }

    public static void Delete(string path)
    {
        // The old copy first, or it could come back for the new one.
        File.Delete(path + Last);
        File.Delete(path);
    }

    static string Free(string path)
    {
        var free = path;
        for (var i = 2; Path.Exists(free); i++)
            free = path + i;
        return free;
    }
}
