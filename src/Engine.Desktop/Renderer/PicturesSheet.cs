/*
 * Packs rectangles into the layers of one OpenGL array texture. Add only reserves a place, Upload
 * fills it on each level, and Remove gives it back. There are no layers at first, so Add returns
 * null until Grow has run. Grow swaps in a deeper texture and copies the old layers, so places
 * stay valid while the Texture name changes.
 */
using System;
using System.Collections.Generic;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// Many small pictures in one texture of several layers, so that they are drawn together. Every layer is divided into
/// shelves; what is taken out leaves room for others.
/// </summary>
sealed unsafe class PicturesSheet(GL gl, int levels) : IDisposable
{
    public const int Size = 2048;
    const int LayersAtOnce = 2, MostLayers = 12;

    sealed class Shelf(int layer, int top, int height)
    {
        public readonly int Layer = layer, Top = top, Height = height;
        /// <summary>
        /// Gaps sorted by Left, with Right exclusive. Add cuts from a gap's left end and Remove
        /// joins touching neighbours, which keeps the order.
        /// </summary>
        public readonly List<(int Left, int Right)> Free = [(0, Size)];
        public bool IsEmpty => Free is [(0, Size)];
    }

    readonly uint frame = gl.GenFramebuffer();
    /// <summary>
    /// Sorted by layer, then by top; NewShelf relies on this and inserts at the matching index.
    /// </summary>
    readonly List<Shelf> shelves = [];

    public uint Texture { get; private set; }
    public int Layers { get; private set; }

    /// <summary>None if all is full; then more layers may help.</summary>
    public (int Layer, int Left, int Top)? Add(int width, int height)
    {
        Shelf? best = null;
        // Takes the lowest shelf that fits without much waste: height 20 accepts shelves of 20 to
        // 29 (20 + 5 + 4).
        foreach (var shelf in shelves)
            if (shelf.Height >= height && shelf.Height <= height + height / 4 + 4
                && (best == null || shelf.Height < best.Height) && GapFor(shelf, width) >= 0)
                best = shelf;
        best ??= NewShelf(height);
        if (best == null)
            return null;
        var gap = GapFor(best, width);
        var (left, right) = best.Free[gap];
        if (right - left == width)
            best.Free.RemoveAt(gap);
        else
            best.Free[gap] = (left + width, right);
        return (best.Layer, left, best.Top);
    }

    static int GapFor(Shelf shelf, int width) => shelf.Free.FindIndex(gap => gap.Right - gap.Left >= width);

    /// <summary>
    /// Cuts a shelf from the first layer with enough unused height: 21 is rounded up to 24, 65 to
    /// 80.
    /// </summary>
    Shelf? NewShelf(int height)
    {
        // Heights in steps, so that others fit in later.
        height = Math.Min(Size, height < 64 ? height + 3 & ~3 : height + 15 & ~15);
        for (var layer = 0; layer < Layers; layer++)
        {
            var top = 0;
            var at = 0;
            // Here top is the lower edge of the last shelf passed. The walk stops at the first
            // space high enough or past the layer's last shelf, so inserting at this index keeps
            // the list sorted.
            for (; at < shelves.Count && shelves[at].Layer <= layer; at++)
                if (shelves[at].Layer == layer)
                {
                    if (shelves[at].Top - top >= height)
                        break;
                    top = shelves[at].Top + shelves[at].Height;
                }
            if (top + height > Size)
                continue;
            var shelf = new Shelf(layer, top, height);
            shelves.Insert(at, shelf);
            return shelf;
        }
        return null;
    }

    /// <summary>
    /// Place and width must be those of the Add. With gaps (0, 100) and (150, 2048), giving back
    /// 100 to 150 first swallows the right gap, then extends the left one to (0, 2048).
    /// </summary>
    public void Remove((int Layer, int Left, int Top) place, int width)
    {
        var shelf = shelves.Find(shelf => shelf.Layer == place.Layer && shelf.Top == place.Top)!;
        var (left, right) = (place.Left, place.Left + width);
        var at = shelf.Free.FindIndex(gap => gap.Left >= right);
        at = at < 0 ? shelf.Free.Count : at;
        if (at < shelf.Free.Count && shelf.Free[at].Left == right)
        {
            right = shelf.Free[at].Right;
            shelf.Free.RemoveAt(at);
        }
        if (at > 0 && shelf.Free[at - 1].Right == left)
            shelf.Free[at - 1] = (shelf.Free[at - 1].Left, right);
        else
            shelf.Free.Insert(at, (left, right));
        // Without its shelf, the strip can be cut anew for other heights.
        if (shelf.IsEmpty)
            shelves.Remove(shelf);
    }

    /// <summary>False if there are as many layers as there may be.</summary>
    public bool Grow()
    {
        if (Layers == MostLayers)
            return false;
        var old = Texture;
        Texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2DArray, Texture);
        for (var level = 0; level < levels; level++)
            gl.TexImage3D(TextureTarget.Texture2DArray, level, InternalFormat.Rgba8, (uint)(Size >> level),
                (uint)(Size >> level), (uint)(Layers + LayersAtOnce), 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        // Only these levels are allocated; without the limit, mipmapped reading would find the
        // texture incomplete.
        gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMaxLevel, levels - 1);
        gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMinFilter,
            (int)(levels > 1 ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear));
        gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        if (old != 0)
            CopyFrom(old);
        // Only now, since CopyFrom takes Layers as the count of the old texture.
        Layers += LayersAtOnce;
        return true;
    }

    void CopyFrom(uint old)
    {
        // The caller's binding is put back at the end. The copies land in the array texture that
        // Grow has left bound.
        var reading = (uint)gl.GetInteger(GetPName.ReadFramebufferBinding);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        for (var layer = 0; layer < Layers; layer++)
            for (var level = 0; level < levels; level++)
            {
                gl.FramebufferTextureLayer(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, old, level, layer);
                gl.CopyTexSubImage3D(TextureTarget.Texture2DArray, level, 0, 0, layer, 0, 0, (uint)(Size >> level), (uint)(Size >> level));
            }
        // Deleting a texture detaches it only from bound framebuffers, and this one no longer is
        // by then.
        gl.FramebufferTextureLayer(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, 0, 0, 0);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, reading);
        gl.DeleteTexture(old);
    }

    /// <param name="pixels">One bitmap a level, each half as large as the one before.</param>
    public void Upload((int Layer, int Left, int Top) place, SKBitmap[] pixels)
    {
        gl.BindTexture(TextureTarget.Texture2DArray, Texture);
        // Places shrink with the level: left 100 becomes 25 on level 2.
        for (var level = 0; level < levels; level++)
            gl.TexSubImage3D(TextureTarget.Texture2DArray, level, place.Left >> level, place.Top >> level, place.Layer,
                (uint)pixels[level].Width, (uint)pixels[level].Height, 1,
                PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels[level].GetPixels());
    }

    public void Dispose()
    {
        // OpenGL ignores the name 0, so this works even if Grow never ran.
        gl.DeleteTexture(Texture);
        gl.DeleteFramebuffer(frame);
    }
}
