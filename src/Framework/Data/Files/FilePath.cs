using System;
using System.Collections.Generic;
using System.IO;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The well-known folders. All end with a separator, so that a name can follow.</summary>
public static class FilePath
{
    /// <summary>What belongs to the player.</summary>
    public static string persistentDataPath => DataFolder.Path + "/";
    /// <summary>What the game ships with.</summary>
    public static string streamingAssetsPath => DataFolder.Shipped + "/";
    /// <summary>Files here replace shipped ones of the same name.</summary>
    public static string persistentDataPath4Res => GetPersistentPath("Res/");
    public static string persistentDownloadCachePath => GetPersistentPath("Download/");
    public static string persistentDataPath4Photo => GetPersistentPath("Photos" + Path.DirectorySeparatorChar);

    public static string GetPersistentPath(string sub)
    {
        var path = persistentDataPath + sub;
        Directory.CreateDirectory(path);
        return path;
    }

    public static string GetResPathInPersistentOrStream(string name)
    {
        var path = persistentDataPath + "Res/" + name;
        return IsThere(path) ? path : streamingAssetsPath + name;
    }

    /// <summary>An empty one is as good as none.</summary>
    internal static bool IsThere(string path) => SafeFile.LengthOf(path) > 0;

    /// <summary>Goes up by so many folders, at most to the first.</summary>
    public static string GetParentDir(string path, int level)
    {
        for (; level > 0 && path.LastIndexOf('/') is >= 0 and var slash; level--)
            path = path[..slash];
        return path;
    }

    /// <summary>Adds the paths of all files of that name, in the folder itself first.</summary>
    public static void GetFileInFolder(string dir, string fileName, List<string>? result) =>
        Collect(new(dir), result, folder => folder.EnumerateFiles(), fileName);

    /// <summary>Adds the paths of all folders of that name below a folder.</summary>
    public static void GetFolderInFolder(string dir, string folderName, List<string>? result) =>
        Collect(new(dir), result, folder => folder.EnumerateDirectories(), folderName);

    static void Collect(DirectoryInfo dir, List<string>? result, Func<DirectoryInfo, IEnumerable<FileSystemInfo>> entries, string name)
    {
        if (result == null || dir.Parent != null && dir.Attributes.HasFlag(FileAttributes.System))
            return;
        foreach (var entry in entries(dir))
            if (entry.Name == name)
                result.Add(entry.FullName);
        // A link may lead back.
        foreach (var folder in dir.EnumerateDirectories())
            if (folder.LinkTarget == null)
                Collect(folder, result, entries, name);
    }
}
