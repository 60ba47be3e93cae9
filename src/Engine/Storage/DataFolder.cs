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

    public static string Of(params ReadOnlySpan<string> parts)
    {
        var file = System.IO.Path.Combine([Path, .. parts]);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(file)!);
        return file;
    }
}
