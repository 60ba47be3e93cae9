using System;
using System.Collections.Generic;
using System.IO;

namespace Tolvane;

/// <summary>
/// Reads files that do not change, such as tables: from the player's "Res" folder if they are there, else from those the
/// game ships with. From any thread.
/// </summary>
public sealed class FileMgr : TSingleton<FileMgr>
{
    public bool FileExists(string name) => Find(name) != null;

    /// <summary>None, and an error, if there is no such file.</summary>
    public byte[]? ReadSync(string name)
    {
        if (Find(name) is { } path)
            return File.ReadAllBytes(path);
        Log.e("Can't Find File {0}", name);
        return null;
    }

    public Stream? OpenReadStream(string path) => FilePath.IsThere(path) ? File.OpenRead(path) : null;

    public byte[]? ReadSyncByAbsoluteFilePath(string path) => File.Exists(path) ? File.ReadAllBytes(path) : null;

    /// <summary>Adds the paths of all shipped files whose path ends like this.</summary>
    public void GetFileInInner(string fileName, List<string> result)
    {
        foreach (var path in Directory.EnumerateFiles(FilePath.streamingAssetsPath, "*", SearchOption.AllDirectories))
            if (path.EndsWith(fileName, StringComparison.Ordinal))
                result.Add(path);
    }

    static string? Find(string name)
    {
        var path = FilePath.GetResPathInPersistentOrStream(name);
        return File.Exists(path) ? path : null;
    }
}
