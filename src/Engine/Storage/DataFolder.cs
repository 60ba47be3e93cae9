using System;
using System.IO;

namespace Quillmar.Engine;

/// <summary>Where the game keeps what belongs to the player.</summary>
public static class DataFolder
{
    static string? path;

    public static string Path
    {
        get => path ??= System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Quillmar");
        set => path = value;
    }

    /// <summary>The files that the game ships with.</summary>
    public static string Shipped { get; set; } = AppContext.BaseDirectory;

    /// <summary>Tries it out, and makes the folder if it is not there.</summary>
    public static bool CanBeWritten()
    {
        try
        {
            File.Create(Of(System.IO.Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return false;
        }
    }

    public static string Of(params ReadOnlySpan<string> parts)
    {
        var file = System.IO.Path.Combine([Path, .. parts]);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(file)!);
        return file;
    }
}
