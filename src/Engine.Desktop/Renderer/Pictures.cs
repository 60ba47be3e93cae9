using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Diagnostics;
using System.Threading;
using System.Threading.Tasks;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// Paints pictures for the sizes at which they are shown and keeps them on the graphics card. Worker threads do it;
/// meanwhile the nearest size is shown, or nothing. Painted at once are letters that nothing can stand for yet, and
/// everything where each run must be like the last.
/// </summary>
/// <param name="levels">More than one: each is also there in halves, for pictures that lie aslant in the world.</param>
sealed unsafe class Pictures(GL gl, int levels = 1) : IDisposable
{
    const int LargestInSheet = 1000;

    /// <summary>In frames: what nobody wanted for so long goes, at once or only where room is needed.</summary>
    const int LongUnseen = 3600, Unseen = 300;

    static readonly TimeSpan uploadTime = TimeSpan.FromMilliseconds(1);
    static readonly int workersAtOnce = Math.Clamp(Environment.ProcessorCount - 2, 1, 4);
    static int working;

    readonly Dictionary<Picture, List<PicturesVersion>> known = [];
    readonly ConcurrentQueue<PicturesVersion> wanted = [];
    readonly ConcurrentQueue<(PicturesVersion Version, SKBitmap[] Pixels)> painted = [];
    readonly PicturesSheet sheet = new(gl, levels);
    readonly int largest = gl.GetInteger(GetPName.MaxTextureSize);
    int workers, frame;
    bool isFull;

    // Painters use the game's assets, which must not change under their hands.
    static Pictures() => Statics.WaitFor(() => SpinWait.SpinUntil(() => Volatile.Read(ref working) == 0));

    /// <summary>An empty rim around every picture, so that neighbours never shine through.</summary>
    int Rim => 1 << levels - 1;

    public uint Sheet => sheet.Texture;

    /// <summary>How many are still to be painted.</summary>
    public int Waiting { get; private set; }

    /// <summary>Takes in what has been painted since the last frame, as much as there is time for.</summary>
    public void BeginFrame()
    {
        frame++;
        // The first one may have to wait until the card has drawn the last frame; only the others cost time of their own.
        long start = 0;
        while ((start == 0 || Stopwatch.GetElapsedTime(start) < uploadTime) && painted.TryDequeue(out var next))
        {
            Waiting--;
            Take(next.Version, next.Pixels);
            start = start == 0 ? Stopwatch.GetTimestamp() : start;
        }
        if (frame % 256 == 0)
            Forget(LongUnseen);
    }

    /// <summary>Sends the workers out for what this frame wanted.</summary>
    public void EndFrame()
    {
        for (var left = wanted.Count; left > 0 && Volatile.Read(ref workers) < workersAtOnce; left--)
        {
            Interlocked.Increment(ref workers);
            Interlocked.Increment(ref working);
            Task.Run(Work);
        }
    }

    /// <summary>The picture as sharp as it is asked for; until then the nearest that there is, or none.</summary>
    public PicturesVersion? Find(Picture picture, float sharpness)
    {
        sharpness = MathF.Min(sharpness, (largest - 4 * Rim) / (MathF.Max(picture.Width, picture.Height) + 2 * picture.Outside));
        if (!(sharpness > 0))
            return null;
        if (!known.TryGetValue(picture, out var versions))
            known[picture] = versions = [];
        PicturesVersion? nearest = null, right = null;
        foreach (var version in versions)
            if (MathF.Abs(version.Sharpness - sharpness) < sharpness * 0.0005f)
                right = version;
            else if (version.IsReady && (nearest == null || Distance(version) < Distance(nearest)))
                nearest = version;
        if (right == null)
        {
            versions.Add(right = new(picture, sharpness));
            if (Assets.IsImmediate || picture.IsQuick && nearest == null)
                Take(right, Paint(right));
            else
            {
                Waiting++;
                wanted.Enqueue(right);
            }
        }
        right.LastWanted = frame;
        if (right.IsReady || nearest == null)
            return right.IsReady ? right : null;
        nearest.LastWanted = frame;
        return nearest;

        // Rather a little too sharp than too coarse.
        float Distance(PicturesVersion version) =>
            version.Sharpness > sharpness ? version.Sharpness / sharpness : sharpness / version.Sharpness * 1.2f;
    }

    void Work()
    {
        while (wanted.TryDequeue(out var version))
            // What is gone from the screen again need not be painted; it is forgotten and may be wanted anew.
            painted.Enqueue((version, Volatile.Read(ref frame) - version.LastWanted > 30 ? [] : Paint(version)));
        Interlocked.Decrement(ref workers);
        Interlocked.Decrement(ref working);
    }

    SKBitmap[] Paint(PicturesVersion version)
    {
        var (picture, extent) = (version.Picture, version.Extent);
        var pixels = new SKBitmap[levels];
        pixels[0] = new(new SKImageInfo(WithRim(extent.X), WithRim(extent.Y), SKColorType.Rgba8888, SKAlphaType.Premul));
        version.Width = pixels[0].Width;
        try
        {
            using var canvas = new SKCanvas(pixels[0]);
            canvas.Clear(SKColors.Transparent);
            canvas.ClipRect(SKRect.Create(Rim, Rim, MathF.Ceiling(extent.X), MathF.Ceiling(extent.Y)));
            canvas.Translate(Rim, Rim);
            canvas.Scale(version.Sharpness);
            picture.Paint(canvas, SKRect.Create(picture.Outside, picture.Outside, picture.Width, picture.Height));
        }
        catch (Exception exception)
        {
            // It stays empty: trying again in every frame would not help.
            EngineLog.Exception(exception, picture.Name);
        }
        for (var i = 1; i < levels; i++)
        {
            pixels[i] = new(pixels[0].Info.WithSize(pixels[i - 1].Width / 2, pixels[i - 1].Height / 2));
            pixels[i - 1].ScalePixels(pixels[i], new SKSamplingOptions(SKFilterMode.Linear));
        }
        return pixels;
    }

    /// <summary>Sides that can be halved without a rest.</summary>
    int WithRim(float side) => (Math.Max(1, (int)MathF.Ceiling(side)) + 3 * Rim - 1) / Rim * Rim;

    void Take(PicturesVersion version, SKBitmap[] pixels)
    {
        if (pixels.Length > 0 && known.TryGetValue(version.Picture, out var versions)
            && versions.Contains(version) && FindRoom(version, pixels[0].Width, pixels[0].Height))
        {
            if (version.OwnTexture == 0)
                sheet.Upload((version.Layer, version.Left - Rim, version.Top - Rim), pixels);
            else
                for (var level = 0; level < levels; level++)
                    gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)pixels[level].Width,
                        (uint)pixels[level].Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels[level].GetPixels());
            version.IsReady = true;
        }
        else if (known.TryGetValue(version.Picture, out versions))
            versions.Remove(version);
        foreach (var level in pixels)
            level.Dispose();
    }

    bool FindRoom(PicturesVersion version, int width, int height)
    {
        if (width > LargestInSheet || height > LargestInSheet)
        {
            version.OwnTexture = gl.GenTexture();
            version.Left = Rim;
            version.Top = Rim;
            version.TextureWidth = width;
            version.TextureHeight = height;
            gl.BindTexture(TextureTarget.Texture2D, version.OwnTexture);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, levels - 1);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter,
                (int)(levels > 1 ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear));
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
            return true;
        }
        var place = sheet.Add(width, height);
        if (place == null && sheet.Layers > 0 && Forget(Unseen))
            place = sheet.Add(width, height);
        if (place == null && sheet.Grow())
            place = sheet.Add(width, height);
        if (place is not var (layer, left, top))
        {
            if (!isFull)
                EngineLog.Warning($"There is no room for {version.Picture} and others on the graphics card; they are not shown");
            isFull = true;
            return false;
        }
        version.Layer = layer;
        version.Left = left + Rim;
        version.Top = top + Rim;
        version.TextureWidth = PicturesSheet.Size;
        version.TextureHeight = PicturesSheet.Size;
        return true;
    }

    bool Forget(int unseenFrames)
    {
        var any = false;
        foreach (var (picture, versions) in known)
        {
            for (var i = versions.Count - 1; i >= 0; i--)
                if (versions[i].IsReady && frame - versions[i].LastWanted > unseenFrames)
                {
                    Drop(versions[i]);
                    versions.RemoveAt(i);
                    any = true;
                }
            if (versions.Count == 0)
                known.Remove(picture);
        }
        return any;
    }

    void Drop(PicturesVersion version)
    {
        if (version.OwnTexture != 0)
            gl.DeleteTexture(version.OwnTexture);
        else
            sheet.Remove((version.Layer, version.Left - Rim, version.Top - Rim), version.Width);
    }

    public void Dispose()
    {
        wanted.Clear();
        SpinWait.SpinUntil(() => Volatile.Read(ref workers) == 0);
        foreach (var versions in known.Values)
            foreach (var version in versions)
                if (version.OwnTexture != 0)
                    gl.DeleteTexture(version.OwnTexture);
        sheet.Dispose();
    }
}
