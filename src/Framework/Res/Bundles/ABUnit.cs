/*
 * Describes one bundle by name, dependencies, checksum, size and build time, and prints that as
 * one line.
 */
using System.Text;

namespace Tolvane;

/// <summary>A bundle, as the catalogue knows it. Catalogue files name this class and its fields.</summary>
public sealed class ABUnit
{
    public string abName = "";
    public string[]? abDepends;
    public string md5 = "";
    public long buildTime;
    public int fileSize;

    ABUnit() { }

    /// <summary>
    /// An empty dependency array is stored as null, so readers must expect null for a bundle that
    /// depends on nothing.
    /// </summary>
    public ABUnit(string name, string[]? depends, string md5, int fileSize, long buildTime) =>
        (abName, abDepends, this.md5, this.fileSize, this.buildTime) =
            (name, depends is { Length: > 0 } ? depends : null, md5, fileSize, buildTime);

    public override string ToString()
    {
        var text = new StringBuilder($"ABName:{abName}<{md5}>-<{buildTime}>-<{fileSize}B>");
        foreach (var dependency in abDepends ?? [])
            text.Append($" #:{dependency}");
        return text.ToString();
    }
}
