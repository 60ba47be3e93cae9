/*
 * Keeps one OpenGL texture for each Texture that is drawn. Of creates it, uploads the pixels when
 * the version has changed and notes the time; Sweep later deletes those not asked for in a while.
 * Callers should therefore ask Of whenever they draw and not keep the number it returns.
 */
using System;
using System.Collections.Generic;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// Pixels on the graphics card: uploaded when they are first drawn or have changed, freed when nobody draws them any more.
/// </summary>
public sealed unsafe class Textures(GL gl) : IDisposable
{
    const double SecondsKept = 30;

    sealed class Entry
    {
        public uint Texture;
        public int Version;
        public double LastUse;
    }

    readonly Dictionary<Texture, Entry> entries = [];
    readonly List<Texture> unused = [];
    double nextSweep;

    /// <summary>Its first row is the upper one.</summary>
    public uint Of(Texture texture)
    {
        // The version -1 differs from any of zero or more, so a new texture gets its pixels just
        // below.
        if (!entries.TryGetValue(texture, out var entry))
            entries[texture] = entry = new() { Texture = gl.GenTexture(), Version = -1 };
        entry.LastUse = Clock.RealNow;
        if (entry.Version != texture.Version)
        {
            Upload(gl, entry.Texture, texture.Pixels, texture.Repeats);
            entry.Version = texture.Version;
        }
        return entry.Texture;
    }

    internal static void Upload(GL gl, uint texture, SKBitmap pixels, bool repeats = false)
    {
        // Binding changes only the active unit, so textures bound to the others stay.
        gl.ActiveTexture(TextureUnit.Texture0 + Shader.WorkUnit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        // Counted in pixels, as rows may be padded: 48 bytes at 4 a pixel make 12, even if the
        // picture is 10 wide.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, pixels.RowBytes / pixels.BytesPerPixel);
        var isGray = pixels.ColorType is SKColorType.Alpha8 or SKColorType.Gray8;
        gl.TexImage2D(TextureTarget.Texture2D, 0, isGray ? InternalFormat.R8 : InternalFormat.Rgba8,
            (uint)pixels.Width, (uint)pixels.Height, 0,
            isGray ? PixelFormat.Red : pixels.ColorType == SKColorType.Bgra8888 ? PixelFormat.Bgra : PixelFormat.Rgba,
            PixelType.UnsignedByte, (void*)pixels.GetPixels());
        // This setting belongs to the context and would skew later uploads.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        gl.GenerateMipmap(TextureTarget.Texture2D);
        Sampling(gl, TextureMinFilter.LinearMipmapLinear, repeats);
    }

    /// <summary>Of the texture that is bound.</summary>
    internal static void Sampling(GL gl, TextureMinFilter filter, bool repeats)
    {
        var wrap = (int)(repeats ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)filter);
        // Enlarging knows no mipmaps, so only these two filters are allowed.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter,
            (int)(filter == TextureMinFilter.Nearest ? TextureMagFilter.Nearest : TextureMagFilter.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
    }

    internal void Sweep()
    {
        if (Clock.RealNow < nextSweep)
            return;
        // Looks every 10 seconds at most, so a texture goes some 30 to 40 seconds after its last
        // use if this is called steadily.
        nextSweep = Clock.RealNow + SecondsKept / 3;
        // Gathered first, so that the dictionary does not change while it is walked.
        foreach (var (texture, entry) in entries)
            if (entry.LastUse < Clock.RealNow - SecondsKept)
                unused.Add(texture);
        foreach (var texture in unused)
        {
            gl.DeleteTexture(entries[texture].Texture);
            entries.Remove(texture);
        }
        unused.Clear();
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            gl.DeleteTexture(entry.Texture);
        entries.Clear();
    }
}
