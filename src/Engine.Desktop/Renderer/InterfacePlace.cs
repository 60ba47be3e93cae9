using System;

namespace Quillmar.Engine.Desktop;

/// <summary>The four corners of a quad as they are drawn, and the part of a texture between them.</summary>
struct InterfacePlace(in Quad quad)
{
    public Vector2 TopLeft = quad.TopLeft, TopRight = quad.TopRight, BottomLeft = quad.BottomLeft, BottomRight = quad.BottomRight;
    public Vector4 Part = quad.Part;

    /// <summary>
    /// Shows pixels of a picture. Its own edges reach half a pixel farther, so that they fade out between the pixels of
    /// the screen; the middle of a stretched surface keeps away from its borders, whose colours would run into it.
    /// </summary>
    public void Show(PicturesVersion version, float sharpness)
    {
        var extent = version.Extent;
        var (from, to) = (new Vector2(Part.X, Part.Y) * extent, new Vector2(Part.Z, Part.W) * extent);
        var across = (TopRight - TopLeft) / MathF.Max(to.X - from.X, 0.01f);
        var down = (BottomLeft - TopLeft) / MathF.Max(to.Y - from.Y, 0.01f);
        var natural = sharpness / version.Sharpness;
        var (left, right) = Edges(ref from.X, ref to.X, extent.X, across.Length() > natural * 1.5f);
        var (top, bottom) = Edges(ref from.Y, ref to.Y, extent.Y, down.Length() > natural * 1.5f);
        TopLeft -= across * left + down * top;
        TopRight += across * right - down * top;
        BottomLeft += down * bottom - across * left;
        BottomRight += down * bottom + across * right;
        var texture = new Vector2(version.TextureWidth, version.TextureHeight);
        var corner = new Vector2(version.Left, version.Top);
        (from, to) = ((corner + from) / texture, (corner + to) / texture);
        Part = new(from, to.X, to.Y);
    }

    /// <summary>Answers by how much the quad grows at both ends, in pixels of the picture.</summary>
    static (float Before, float Beyond) Edges(ref float from, ref float to, float extent, bool isStretched)
    {
        var (before, beyond) = (from < 0.01f ? 0.5f : 0, to > extent - 0.01f ? 0.5f : 0);
        if (isStretched && before + beyond < 1)
        {
            var middle = (from + to) / 2;
            from = before > 0 ? from : MathF.Min(from + 0.5f, middle);
            to = beyond > 0 ? to : MathF.Max(to - 0.5f, middle);
        }
        (from, to) = (from - before, to + beyond);
        return (before, beyond);
    }
}
