/*
 * Gives out one texture for each pair of picture and sharpness step. Of creates the entry at the
 * first request and paints at once or on a worker; workers only queue bitmaps, and Update uploads
 * them on its caller's thread, where the GL context must be current. Update also deletes textures
 * that have gone unused, so callers should ask Of again each time instead of keeping the number.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Threading.Tasks;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Quillmar.Engine.Desktop;

/// <summary>The pictures that hang and lie in the world, each in a texture of its own, painted on worker threads.</summary>
sealed class PaintedPictures(GL gl) : IDisposable
{
    const double SecondsKept = 30;

    sealed class Entry
    {
        public uint Texture;
        public double LastUse;
    }

    readonly Dictionary<(Picture Picture, int Sharpness), Entry> entries = [];
    readonly ConcurrentQueue<(Entry Entry, SKBitmap Pixels)> painted = [];
    readonly List<(Picture, int)> unused = [];
    double nextSweep;
    bool isDisposed;

    /// <param name="scale">Pixels for each unit of the picture.</param>
    /// <returns>0 until it is painted.</returns>
    public uint Of(Picture picture, float scale)
    {
        // Few steps, so that a sign is not painted anew for each size.
        var sharpness = (int)MathF.Ceiling(MathF.Log2(MathF.Max(scale, 0.01f)) * 2);
        if (!entries.TryGetValue((picture, sharpness), out var entry))
        {
            // Stored before the painting starts, so that later calls find it and do not start
            // another.
            entries[(picture, sharpness)] = entry = new();
            // Turns the step back into a scale: 3 gives step 4 and is painted at 4 pixels a unit,
            // like any scale from just above 2.83 up to 4.
            var exact = MathF.Pow(2, sharpness / 2f);
            if (picture.IsQuick || Assets.IsImmediate)
                Upload(entry, picture.Paint(exact));
            else
                Task.Run(() => Guard.Run(() => painted.Enqueue((entry, picture.Paint(exact)))));
        }
        entry.LastUse = Clock.RealNow;
        return entry.Texture;
    }

    void Upload(Entry entry, SKBitmap pixels)
    {
        using (pixels)
            Textures.Upload(gl, entry.Texture = gl.GenTexture(), pixels);
    }

    public void Update()
    {
        while (painted.TryDequeue(out var finished))
            Upload(finished.Entry, finished.Pixels);
        if (Clock.RealNow < nextSweep)
            return;
        // Sweeps are ten seconds apart, so a texture outlives its last use by 30 to roughly 40
        // seconds.
        nextSweep = Clock.RealNow + SecondsKept / 3;
        // Entries without a texture stay, as their painting may still be under way.
        foreach (var (key, entry) in entries)
            if (entry.Texture != 0 && entry.LastUse < Clock.RealNow - SecondsKept)
                unused.Add(key);
        foreach (var key in unused)
        {
            gl.DeleteTexture(entries[key].Texture);
            entries.Remove(key);
        }
        unused.Clear();
    }

    public void Dispose()
    {
        if (isDisposed)
            return;
        isDisposed = true;
        foreach (var entry in entries.Values)
            if (entry.Texture != 0)
                gl.DeleteTexture(entry.Texture);
    }
}
