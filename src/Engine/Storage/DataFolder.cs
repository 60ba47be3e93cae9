using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Quillmar.Engine;

/// <summary>Where the game keeps what belongs to the player.</summary>
public static class DataFolder
{
    /// <summary>What the game opens there, up to the first dot. The player may have chosen a folder that holds other things too.</summary>
    static readonly string[] names = ["running", "progress", "preferences", "tolvane_notifications", "cache", "Res", "Photos"];

    static string? path;
    static FileStream? claim;

    public static string Path
    {
        get => path ??= System.IO.Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Quillmar");
        set => path = value;
    }

    /// <summary>
    /// Keeps the folder for this process as long as it runs: two games would write over each other. False if another one has it.
    /// </summary>
    public static bool Claim()
    {
        try
        {
            DropLink(new FileInfo(Of("running")));
            claim ??= new(Of("running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException exception) when (IsHeld(exception))
        {
            return false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Nobody can write here; who tries will notice.
        }
        return true;
    }

    /// <summary>Windows, Linux and macOS each have a number for it.</summary>
    static bool IsHeld(IOException exception) => exception.HResult is unchecked((int)0x80070020) or 11 or 35;

    /// <summary>
    /// Somebody else may have made the folder, and its links would lead whoever reads or writes here to any file of the player's.
    /// The folder itself may be one.
    /// </summary>
    internal static void DropLinks() => DropLinks(new DirectoryInfo(Path).GetFileSystemInfos()
        .Where(static entry => names.Contains(entry.Name.Split('.')[0], StringComparer.OrdinalIgnoreCase)));

    static void DropLinks(IEnumerable<FileSystemInfo> entries)
    {
        foreach (var entry in entries)
            if (!DropLink(entry) && entry is DirectoryInfo inner)
                Guard.Run(inner, static inner => DropLinks(inner.GetFileSystemInfos()));
    }

    /// <summary>False if it is none.</summary>
    static bool DropLink(FileSystemInfo entry)
    {
        if (entry.LinkTarget is not { } target)
            return false;
        EngineLog.Warning($"{entry.FullName} led to {target}; the link is removed, since the game keeps to its own folder");
        entry.Delete();
        return true;
    }

    /// <summary>The files that the game ships with.</summary>
    public static string Shipped { get; set; } = AppContext.BaseDirectory;

    public static string Of(params ReadOnlySpan<string> parts)
    {
        var file = System.IO.Path.Combine([Path, .. parts]);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(file)!);
        return file;
    }
}
