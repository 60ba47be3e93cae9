using System;
using System.IO;

namespace Quillmar.Engine;

/// <summary>Where the game keeps what belongs to the player.</summary>
public static class DataFolder
{
    static string? path;
    static FileStream? claim;

    public static string Path
    {
        get => path ??= System.IO.Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "Quillmar");
        set => path = value;
    }

    /// <summary>
    /// Keeps the folder for this process as long as it runs: two games would write over each other. False if another one has it.
    /// </summary>
    public static bool Claim()
    {
        try
        {
            DropLink("running");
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
    /// For what the game writes into: somebody else may have made the folder, with a link to files of the player's. What it only reads or
    /// replaces may be a link, for a player who keeps his game elsewhere, and so may the folder itself.
    /// </summary>
    internal static void DropLink(string name)
    {
        foreach (var entry in Directory.GetParent(Of(name))!.GetFileSystemInfos(name))
            if (entry.LinkTarget is { } target)
            {
                EngineLog.Warning($"{entry.FullName} led to {target}; the link is removed, since the game writes only into its own folder");
                entry.Delete();
            }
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
