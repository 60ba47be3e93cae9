using System;
using System.Collections;
using System.IO;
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

    static Texture? ReadKept(string file)
    {
        if (!File.Exists(file))
            return null;
        var texture = Photograph.Read(File.ReadAllBytes(file));
        if (texture == null)
            File.Delete(file);
        return texture;
    }

    static Texture? Keep(byte[] content, string file)
    {
        if (Photograph.Read(content) is not { } texture)
            return null;
        try
        {
            SafeFile.Write(file, texture.ToPng());
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.w("A picture is shown, but cannot be kept: " + exception.Message);
        }
        return texture;
    }

    public override void Recycle2Cache() => ObjectPool<NetImageRes>.S.Recycle(this);
}
