using System;
using System.IO;

namespace Quillmar.Engine;

/// <summary>
/// Files that survive a crash at any moment: the new version is written beside the old one and swapped in, and the
/// old one stays as the last good copy. A damaged file is kept aside, never dropped.
/// </summary>
public static class SafeFile
{
    const string New = ".new", Last = ".bak", Damaged = ".damaged";

    /// <summary>Throws if the disk does not take it; the old version is then untouched.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var file = new FileStream(path + New, FileMode.Create, FileAccess.Write))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        // Between these two moves only the last good copy is there; reading falls back to it.
        if (File.Exists(path))
            File.Move(path, path + Last, overwrite: true);
        File.Move(path + New, path, overwrite: true);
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
            if (!File.Exists(candidate))
                continue;
            var problem = "it cannot be understood";
            try
            {
                if (parse(File.ReadAllBytes(candidate)) is { } content)
                    return content;
            }
            catch (Exception exception)
            {
                problem = exception.Message;
            }
            var aside = Free(path + Damaged);
            EngineLog.Warning($"{candidate} is damaged ({problem}); it is kept as {Path.GetFileName(aside)}, and the last good copy is used if there is one");
            Guard.Run(() => File.Move(candidate, aside));
        }
        return null;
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
        for (var i = 2; File.Exists(free); i++)
            free = path + i;
        return free;
    }
}
