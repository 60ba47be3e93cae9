/*
 * Looks for the kept file first and goes to the network only if that gives no picture. What
 * arrives is decoded, written as PNG under a name made from the url, and found there next time.
 */
using System.Collections;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A <see cref="Texture"/> from the network. It is kept as a file, so that it is fetched only once.</summary>
public sealed class NetImageRes : FetchedRes
{
    public const string PREFIX_KEY = "NetImage:";

    public static NetImageRes Allocate(string name) => Allocate<NetImageRes>(name, PREFIX_KEY);

    protected override IEnumerator Load()
    {
        var file = localResPath;
        // A damaged file is deleted by ReadKept and gives null, so the picture is fetched anew.
        yield return Work(() => ReadKept(file), texture => asset = texture);
        if (asset != null)
            yield break;
        using (download = Download.Start(url))
        {
            yield return Wait.For(() => download.IsDone);
            if (download.Content is { } content)
                yield return Work(() => Keep(content, file), texture => asset = texture);
            if (asset == null)
                Complain(download.Content == null ? download.Error : "This is no picture.");
        }
    }

    static Texture? Keep(byte[] content, string file)
    {
        var texture = Photograph.Read(content);
        // Only what could be decoded is kept. If writing fails, the picture is still returned.
        if (texture != null)
            Keep(file, texture.ToPng());
        return texture;
    }

    public override void Recycle2Cache() => ObjectPool<NetImageRes>.S.Recycle(this);
}
