using System;

namespace Quillmar.Engine.Desktop;

/// <summary>Finds the pixels for a quad's part of a picture, and the place where they look best.</summary>
static class InterfacePlacing
{
    const float LargestShifted = 160;

    static readonly Vector4 whole = new(0, 0, 1, 1);

    /// <summary>False while there is nothing to show.</summary>
    public static bool Place(Pictures pictures, in Quad quad, bool isResting, ref Vector4 upper, ref Vector4 lower, ref Vector4 part, out PicturesVersion version)
    {
        var isUpright = MathF.Abs(quad.TopLeft.Y - quad.TopRight.Y) < 0.01f && MathF.Abs(quad.TopLeft.X - quad.BottomLeft.X) < 0.01f
            && quad.TopLeft.X < quad.TopRight.X && quad.TopLeft.Y > quad.BottomLeft.Y;
        isResting &= isUpright;
        // On whole pixels letters would stand unevenly, and icons off the middle of their buttons: they are painted for quarters.
        var isSmall = quad.Part == whole && quad.TopRight.X - quad.TopLeft.X < LargestShifted && quad.TopLeft.Y - quad.BottomLeft.Y < LargestShifted;
        var shift = isResting && isSmall ? new Vector2(Quarter(quad.TopLeft.X), Quarter(-quad.TopLeft.Y)) : default;
        version = pictures.Find(quad.Picture!, quad.Sharpness, shift, isResting)!;
        if (version == null)
            return false;
        var scale = version.Sharpness;
        var (width, height) = ((version.Picture.Width + 2 * version.Picture.Outside) * scale, (version.Picture.Height + 2 * version.Picture.Outside) * scale);
        var (left, right) = (quad.Part.X * width, quad.Part.Z * width);
        var (top, bottom) = (quad.Part.Y * height, quad.Part.W * height);
        if (isResting && version.IsFor(quad.Sharpness, shift))
        {
            // Downwards, as the rows of the picture go.
            var (x0, x1, y0, y1) = (quad.TopLeft.X, quad.TopRight.X, -quad.TopLeft.Y, -quad.BottomLeft.Y);
            Fit(ref x0, ref x1, ref left, ref right, width, shift.X, version.Width);
            Fit(ref y0, ref y1, ref top, ref bottom, height, shift.Y, version.Height);
            (upper, lower) = (new(x0, -y0, x1, -y0), new(x0, -y1, x1, -y1));
        }
        else
        {
            Widen(quad, quad.Sharpness / scale * 1.5f, width, height, ref left, ref right, ref top, ref bottom, ref upper, ref lower);
            (left, right, top, bottom) = (left + version.Shift.X, right + version.Shift.X, top + version.Shift.Y, bottom + version.Shift.Y);
        }
        part = new((version.Left + left) / version.TextureWidth, (version.Top + top) / version.TextureHeight, (version.Left + right) / version.TextureWidth, (version.Top + bottom) / version.TextureHeight);
        return true;
    }

    static float Quarter(float place)
    {
        var quarters = MathF.Floor(place * 4 + 0.5f) / 4;
        return quarters - MathF.Floor(quarters);
    }

    /// <summary>Halves count as less: places computed in two ways, a hair apart, must meet on the same pixel.</summary>
    static float Round(float place) => MathF.Floor(place + 0.49f);

    /// <summary>Along one axis: pixels of the picture on pixels of the screen.</summary>
    static void Fit(ref float from, ref float to, ref float start, ref float end, float length, float shift, int pixels)
    {
        var (isFirst, isLast) = (start < 0.01f, end > length - 0.01f);
        if (MathF.Abs(to - from - (end - start)) < 0.75f)
        {
            var first = Round(from - shift);
            start = MathF.Max(0, Round(start + first - from));
            to = isLast ? first + pixels - start : Round(to);
            (from, end) = (first, start + to - first);
        }
        else if (!isFirst || !isLast)
        {
            // The stretched middle of a surface, which must not take in its neighbours' colours.
            (from, to) = (Round(from), Round(to));
            Inset(ref start, ref end, isFirst, isLast);
        }
    }

    static void Inset(ref float start, ref float end, bool isFirst, bool isLast)
    {
        var middle = (start + end) / 2;
        start = isFirst ? start : MathF.Min(start + 0.5f, middle);
        end = isLast ? end : MathF.Max(end - 0.5f, middle);
    }

    /// <summary>Half a pixel beyond the picture's edges, so that they fade out between the pixels of the screen.</summary>
    /// <param name="stretched">More pixels of the screen for one of the picture than this are a stretched middle.</param>
    static void Widen(in Quad quad, float stretched, float width, float height, ref float left, ref float right, ref float top, ref float bottom, ref Vector4 upper, ref Vector4 lower)
    {
        var (across, down) = ((quad.TopRight - quad.TopLeft) / MathF.Max(right - left, 0.01f), (quad.BottomLeft - quad.TopLeft) / MathF.Max(bottom - top, 0.01f));
        var (beforeLeft, beyondRight, aboveTop, belowBottom) = (left < 0.01f ? 0.5f : 0, right > width - 0.01f ? 0.5f : 0, top < 0.01f ? 0.5f : 0, bottom > height - 0.01f ? 0.5f : 0);
        var (topLeft, topRight) = (quad.TopLeft - across * beforeLeft - down * aboveTop, quad.TopRight + across * beyondRight - down * aboveTop);
        var (bottomLeft, bottomRight) = (quad.BottomLeft - across * beforeLeft + down * belowBottom, quad.BottomRight + across * beyondRight + down * belowBottom);
        (upper, lower) = (new(topLeft, topRight.X, topRight.Y), new(bottomLeft, bottomRight.X, bottomRight.Y));
        if (across.Length() > stretched)
            Inset(ref left, ref right, beforeLeft > 0, beyondRight > 0);
        if (down.Length() > stretched)
            Inset(ref top, ref bottom, aboveTop > 0, belowBottom > 0);
        (left, right, top, bottom) = (left - beforeLeft, right + beyondRight, top - aboveTop, bottom + belowBottom);
    }
}
