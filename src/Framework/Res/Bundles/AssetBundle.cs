using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// An archive of pictures, texts and other files. An asset is named like its file, without folders and ending; bundles hold
/// no code. From any thread.
/// </summary>
public sealed class AssetBundle : IDisposable
{
    /// <summary>More than any asset needs, and less than would harm the player.</summary>
    const int LargestAsset = 64 << 20;

    readonly ZipArchive archive;

    AssetBundle(ZipArchive archive)
    {
        this.archive = archive;
        AssetNames = [.. archive.Entries.Where(entry => entry.Name != "").Select(entry => entry.FullName)];
    }

    /// <summary>With their folders.</summary>
    public IReadOnlyList<string> AssetNames { get; }

    /// <summary>None if the file is missing or damaged.</summary>
    public static AssetBundle? Open(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return new(ZipFile.OpenRead(path));
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>A <see cref="Picture"/>, a text, or the bytes of any other file.</summary>
    public object? Load(string name)
    {
        lock (archive)
        {
            var entry = archive.Entries.FirstOrDefault(entry =>
                string.Equals(PathHelper.FullAssetPath2Name(entry.FullName), name, StringComparison.OrdinalIgnoreCase));
            if (entry == null || entry.Length > LargestAsset)
                return null;
            var content = new byte[entry.Length];
            using (var stream = entry.Open())
                stream.ReadExactly(content);
            return Path.GetExtension(entry.Name).ToLowerInvariant() switch
            {
                ".png" or ".jpg" or ".webp" => Photograph.Read(content)?.ToPicture(name),
                ".txt" or ".json" or ".csv" => System.Text.Encoding.UTF8.GetString(content),
                _ => content,
            };
        }
    }

    public void Dispose()
    {
        lock (archive)
            archive.Dispose();
    }
}
