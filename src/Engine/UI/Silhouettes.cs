using System;
using System.Runtime.CompilerServices;
using System.Threading.Tasks;

namespace Quillmar.Engine;

/// <summary>Where pictures are opaque, for touches that go through their gaps.</summary>
static class Silhouettes
{
    /// <summary>Of the longer side. A finger is not more exact.</summary>
    const int Pixels = 96;

    sealed record Silhouette(int Width, int Height, byte[] Alphas);

    static readonly ConditionalWeakTable<Picture, Task<Silhouette>> known = [];

    /// <summary>Begins to paint it on a worker thread, so that it is there when it is first touched.</summary>
    public static Task Prepare(Picture picture) => Get(picture);

    static Task<Silhouette> Get(Picture picture) => known.GetValue(picture, static picture => Task.Run(() => Paint(picture)));

    /// <summary>From 0 to 1, at these shares of width and height from the lower left corner.</summary>
    public static float Opacity(Picture picture, Vector2 place)
    {
        var painting = Get(picture);
        if (Assets.IsImmediate)
            painting.Wait();
        // Until it is painted, all of it can be touched: no frame waits.
        if (!painting.IsCompletedSuccessfully)
            return 1;
        var silhouette = painting.Result;
        var x = (int)(place.X * silhouette.Width);
        var y = (int)((1 - place.Y) * silhouette.Height);
        return x < 0 || y < 0 || x >= silhouette.Width || y >= silhouette.Height ? 0 : silhouette.Alphas[y * silhouette.Width + x] / 255f;
    }

    static Silhouette Paint(Picture picture)
    {
        var scale = Pixels / MathF.Max(picture.Width, picture.Height);
        using var bitmap = picture.Paint(scale);
        var width = (int)MathF.Ceiling(picture.Width * scale);
        var height = (int)MathF.Ceiling(picture.Height * scale);
        var margin = (int)MathF.Round(picture.Outside * scale);
        var alphas = new byte[width * height];
        for (var i = 0; i < alphas.Length; i++)
            alphas[i] = bitmap.GetPixel(Math.Min(bitmap.Width - 1, i % width + margin),
                Math.Min(bitmap.Height - 1, i / width + margin)).Alpha;
        return new(width, height, alphas);
    }
}
