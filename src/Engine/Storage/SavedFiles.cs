using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Quillmar.Engine;

/// <summary>
/// Files that are always of one moment, whenever the program ends. All of them are first written into one file; they count from
/// the instant at which it gets its name. Then each gets its new content under its own name, and if the program ends before that is done,
/// the next start does it. The last two such files stay as good copies. Most saves leave it at the one file, which the next one replaces.
/// </summary>
sealed class SavedFiles
{
    readonly string waiting = DataFolder.Of("progress"), last = DataFolder.Of("progress.last"), before = DataFolder.Of("progress.before");

    /// <summary>The good copies that were found, the newest first.</summary>
    readonly List<Dictionary<string, byte[]>> copies = [];

    /// <summary>Another program holds some file, so the newest copy counts instead of the files.</summary>
    readonly bool isCopyNewer;

    /// <summary>The last moment, and what of it has been written under its own name.</summary>
    Dictionary<string, byte[]> current;
    readonly ConcurrentDictionary<string, byte[]> settled;
    /// <summary>All of it has.</summary>
    bool isSettled = true;

    /// <summary>Throws if a file that is there cannot be read for a while.</summary>
    public SavedFiles()
    {
        DataFolder.DropLink("cache");
        var unfinished = ReadCopy(waiting);
        ReadCopy(last);
        ReadCopy(before);
        current = copies.FirstOrDefault() ?? [];
        settled = new(unfinished == null ? current : []);
        isCopyNewer = unfinished != null && !Settle();
        // Better now than in the middle of the game's start.
        foreach (var name in Directory.GetFiles(Path.GetDirectoryName(DataFolder.Of("cache", "any"))!)
            .Select(static path => "cache/" + Path.GetFileName(path)).Append("preferences.json").Where(Moment.IsName))
            ReadFile(name, DataFolder.Of(name));
    }

    Dictionary<string, byte[]>? ReadCopy(string path)
    {
        if (SafeFile.ReadPatiently(path) is not { } content)
            return null;
        var copy = SafeFile.Try(Moment.Read, content, out var problem);
        if (copy == null)
            EngineLog.Warning($"{path} is damaged ({problem}); what it held is taken from elsewhere");
        else
            copies.Add(copy);
        return copy;
    }

    /// <summary>
    /// Answers the newest version that the parser accepts, else null. The parser answers null, or throws, for damaged
    /// content; that file is kept aside and one line is logged. Throws if the only version cannot be read for a while.
    /// </summary>
    public T? Read<T>(string name, Func<byte[], T?> parse) where T : class
    {
        var (path, isDamaged) = (DataFolder.Of(name), false);
        if (!isCopyNewer && ReadFile(name, path) is { } content)
        {
            if (SafeFile.Try(parse, content, out var problem) is { } read)
                return read;
            SafeFile.PutAside(path, path, content, problem);
            isDamaged = true;
            settled.TryRemove(name, out _);
        }
        // What the last moment does not hold any more was given up, and must not come back from the one before.
        var older = isDamaged || current.ContainsKey(name) ? copies.Select(copy => copy.GetValueOrDefault(name)) : [];
        return older.Append(SafeFile.ReadPatiently(path + SafeFile.Last))
            .Select(copy => copy == null ? null : SafeFile.Try(parse, copy, out _)).FirstOrDefault(read => read != null);
    }

    byte[]? ReadFile(string name, string path)
    {
        try
        {
            return SafeFile.ReadPatiently(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException && current.ContainsKey(name))
        {
            EngineLog.Warning($"{exception.Message} Its last good copy is used.");
            return null;
        }
    }

    /// <summary>
    /// On any thread, but one after the other. A content of none removes the file. Throws if the disk
    /// does not take them; nothing has changed then.
    /// </summary>
    /// <param name="isInFull">Each file also gets its new content under its own name.</param>
    public void Write(IEnumerable<(string Name, byte[]? Content, bool IsForced)> parts, bool isInFull)
    {
        var next = new Dictionary<string, byte[]>(current);
        foreach (var (name, content, isForced) in parts)
            if (content == null)
                next.Remove(name);
            else if (!isForced && settled.GetValueOrDefault(name) is { } same && content.AsSpan().SequenceEqual(same))
                next[name] = same;
            else
                next[name] = content;
        if (isSettled && next.Count == settled.Count && next.All(file => settled.GetValueOrDefault(file.Key) == file.Value))
            return;
        try
        {
            SafeFile.Replace(waiting, Moment.Write(next), isOnlyCopy: true);
        }
        catch
        {
            // The folder may come back empty.
            settled.Clear();
            throw;
        }
        (current, isSettled) = (next, false);
        if (isInFull)
            isSettled = Settle();
    }

    /// <summary>
    /// False if another program holds one of the files. The whole moment then goes on waiting for the next save or the next start.
    /// </summary>
    bool Settle()
    {
        try
        {
            foreach (var (name, content) in current)
                if (settled.GetValueOrDefault(name) != content || !File.Exists(DataFolder.Of(name)))
                {
                    SafeFile.Replace(DataFolder.Of(name), content, isOnlyCopy: false);
                    settled[name] = content;
                }
            foreach (var name in settled.Keys.Except(current.Keys).ToArray())
            {
                SafeFile.Delete(DataFolder.Of(name));
                settled.TryRemove(name, out _);
            }
            if (File.Exists(last))
                File.Move(last, before, overwrite: true);
            File.Move(waiting, last, overwrite: true);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            EngineLog.Information($"{waiting} waits: {exception.Message}");
            return false;
        }
    }
}
