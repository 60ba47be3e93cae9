/*
 * Cuts asset names and folders out of path strings; whether the file exists is not checked.
 */
using System.Diagnostics.CodeAnalysis;
using System.IO;

namespace Tolvane;

public static class PathHelper
{
    /// <summary>
    /// Only the last suffix goes: "a.b.png" gives "a.b", while ".cfg" stays whole.
    /// </summary>
    [return: NotNullIfNotNull(nameof(name))]
    public static string? FileNameWithoutSuffix(string? name) => name?.LastIndexOf('.') is > 0 and var point ? name[..point] : name;

    /// <summary>"Art/UI/ShopPanel.png" is the asset "ShopPanel".</summary>
    [return: NotNullIfNotNull(nameof(fullPath))]
    public static string? FullAssetPath2Name(string? fullPath)
    {
        var name = FileNameWithoutSuffix(fullPath);
        return name?.LastIndexOf('/') is > 0 and var slash ? name[(slash + 1)..] : name;
    }

    /// <summary>
    /// A relative path counts from the working directory.
    /// </summary>
    public static string GetFolderPath(string filePath) => Path.GetDirectoryName(Path.GetFullPath(filePath)) + "/";
}
