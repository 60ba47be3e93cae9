using System;
using Quillmar.Engine;
using SkiaSharp;

namespace Game.Core.PostProcessing;

/// <summary>A seamless pattern of grains that keep apart from those like them: it looks even, and yet shows no pattern.</summary>
static class BlueNoise
{
    const int Size = 64, Reach = 3, Rounds = 4;

    public static Texture Make()
    {
        var (random, grains, order) = (new Random(7), new float[Size * Size], new int[Size * Size]);
        for (var i = 0; i < grains.Length; i++)
            grains[i] = random.NextSingle();
        for (var round = 0; round < Rounds; round++)
        {
            // What a grain has in common with its neighbours is taken away; then all shades are equally frequent again.
            var apart = new float[grains.Length];
            for (var i = 0; i < grains.Length; i++)
                (apart[i], order[i]) = (grains[i] - Around(grains, i % Size, i / Size), i);
            Array.Sort(apart, order);
            for (var rank = 0; rank < order.Length; rank++)
                grains[order[rank]] = rank / (order.Length - 1f);
        }
        var pixels = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (var i = 0; i < grains.Length; i++)
            pixels.SetPixel(i % Size, i / Size, new(Shade(i), Shade(i + 27 * Size + 19), Shade(i + 11 * Size + 43)));
        return new(pixels, repeats: true);

        byte Shade(int i) => (byte)(grains[i % grains.Length] * 255);
    }

    static float Around(float[] grains, int x, int y)
    {
        var (sum, weight) = (0f, 0f);
        for (var up = -Reach; up <= Reach; up++)
            for (var right = -Reach; right <= Reach; right++)
            {
                var share = MathF.Exp(-(up * up + right * right) / 4f);
                sum += grains[(y + up + Size) % Size * Size + (x + right + Size) % Size] * share;
                weight += share;
            }
        return sum / weight;
    }
}
