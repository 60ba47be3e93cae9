using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace Quillmar.Engine;

/// <summary>
/// Takes down what a control looks like, in its own coordinates, and turns it into quads. What stands upright and at
/// rest is moved onto whole pixels, so that nothing is blurred.
/// </summary>
public sealed class Painter
{
    /// <summary>How far ink and shadows may reach beyond a control, in canvas units.</summary>
    const float Reach = 100;

    static readonly Painter shared = new();

    List<Quad> quads = null!;
    Graphic graphic = null!;
    View view;
    Matrix3x2 frame;
    Vector4 tint;

    /// <summary>Pixels a unit. While the control grows or shrinks, it keeps asking for pictures of the old size.</summary>
    float scale;
    bool isOnPixels;

    Painter() { }

    /// <summary>Something was not as large as in the frame before.</summary>
    internal bool IsSettling { get; private set; }

    internal static Painter Begin(List<Quad> quads)
    {
        (shared.quads, shared.IsSettling) = (quads, false);
        return shared;
    }

    internal void Draw(Graphic graphic, in View view)
    {
        // Also asked for what is not seen: whoever has looked at a place is told when it changes.
        frame = view.ToPixels(graphic.RectTransform);
        var (low, high) = View.Bounds(graphic.RectTransform.Rect.Grow(Reach), frame);
        var clip = view.Clip;
        if (view.Alpha * graphic.Color.W <= 0 || high.X <= clip.X || high.Y <= clip.Y
            || low.X >= clip.Z || low.Y >= clip.W || clip.X >= clip.Z || clip.Y >= clip.W)
            return;
        (this.graphic, this.view) = (graphic, view);
        var width = MathF.Sqrt(frame.M11 * frame.M11 + frame.M12 * frame.M12);
        // Shrunk to nothing, but for rounding. Such a size must not become the one for which its pictures are painted.
        if (width < 0.0001f)
            return;
        var isAtRest = graphic.Settle(width, out scale);
        IsSettling |= !isAtRest;
        isOnPixels = isAtRest && frame.M12 == 0 && frame.M21 == 0 && frame.M11 > 0 && MathF.Abs(frame.M22 - frame.M11) < 0.0001f;
        tint = graphic.Color with { W = graphic.Color.W * view.Alpha };
        var first = quads.Count;
        Guard.Run((graphic, painter: this), static draw => draw.graphic.Draw(draw.painter));
        graphic.ApplyEffects(CollectionsMarshal.AsSpan(quads)[first..]);
    }

    /// <summary>The control will look different in the next frame.</summary>
    public void LookAgain() => IsSettling = true;

    /// <summary>Plain colour.</summary>
    public void Fill(Rect area) => Add(null, null, 0, area, new(0, 0, 1, 1), tint);

    /// <summary>Ready pixels, or what a camera drew.</summary>
    public void Draw(object texture, Rect area, Rect part) =>
        Add(null, texture, 0, area, new(part.Left, 1 - part.Top, part.Right, 1 - part.Bottom), tint);

    /// <summary>A picture without its margins fills the area, which keeps its colours.</summary>
    public void DrawPlain(Picture picture, Rect area) => Draw(picture, area, new Vector4(1, 1, 1, tint.W), 1);

    /// <param name="sweep">The share that is seen of a full turn.</param>
    public void Draw(Picture picture, Rect area, float sweep = 1, float width = 1) => Draw(picture, area, tint, sweep, width);

    /// <summary>A picture that flies about: turned about its middle, by degrees to the left, and in a colour of its own.</summary>
    public void Draw(Picture picture, Vector2 middle, float size, float turn, Vector4 color) =>
        Draw(picture, Matrix3x2.CreateRotation(turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(middle),
            new(size), color with { W = color.W * tint.W });

    /// <summary>A picture of a given size that lies around the origin of a frame of its own.</summary>
    public void Draw(Picture picture, Matrix3x2 place, Vector2 size) => Draw(picture, place, size, tint);

    void Draw(Picture picture, Matrix3x2 place, Vector2 size, Vector4 color)
    {
        var (own, wasOnPixels) = (frame, isOnPixels);
        (frame, isOnPixels) = (place * own, false);
        Draw(picture, new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y), color, 1);
        (frame, isOnPixels) = (own, wasOnPixels);
    }

    /// <summary>A letter of a text of the given size, in a colour of its own. All letters of a line stand on the same pixels.</summary>
    internal void Draw(LetterPicture letter, Vector2 pen, float size, Vector4 color)
    {
        var (sharpness, phase, own) = (scale * size / Letters.Size, 0, frame);
        pen.Y -= SharpLetters.Baseline / Letters.Size * size;
        // From here on in pixels about the pen on the line.
        frame = Matrix3x2.CreateScale(1 / scale) * Matrix3x2.CreateTranslation(pen) * own;
        if (isOnPixels)
        {
            var column = MathF.Floor(frame.M31);
            phase = (int)MathF.Round((frame.M31 - column) * SharpLetters.Phases);
            frame = Matrix3x2.CreateTranslation(phase == SharpLetters.Phases ? column + 1 : column, MathF.Round(frame.M32));
            phase %= SharpLetters.Phases;
        }
        var picture = SharpLetters.Get(letter, phase);
        var corner = SharpLetters.Corner(letter, phase, sharpness);
        var extent = new Vector2(picture.Width, picture.Height) * sharpness;
        Add(picture, null, sharpness, new(corner.X, corner.Y - extent.Y, extent.X, extent.Y),
            new(0, 0, 1, 1), color with { W = color.W * tint.W });
        frame = own;
    }

    void Draw(Picture picture, Rect area, Vector4 color, float sweep, float width = 1)
    {
        if (picture.Width <= 0 || picture.Height <= 0 || sweep <= 0 || width <= 0)
            return;
        var (across, along) = (area.Width / picture.Width, area.Height / picture.Height);
        var (outsideX, outsideY) = (picture.Outside * across, picture.Outside * along);
        var whole = new Rect(area.Left - outsideX, area.Bottom - outsideY, area.Width + 2 * outsideX, area.Height + 2 * outsideY);
        if (whole.Width <= 0 || whole.Height <= 0)
            return;
        var seen = width >= 1 ? 1 : (outsideX + area.Width * width) / whole.Width;
        var sharpness = scale * MathF.Max(across, along);
        if (isOnPixels)
            whole = OnPixels(whole);
        Add(picture, null, sharpness, whole with { Width = whole.Width * seen }, new(0, 0, seen, 1), color, sweep >= 1 ? 0 : sweep);
    }

    /// <summary>Its upper left corner comes to lie on a whole pixel; the size stays.</summary>
    Rect OnPixels(Rect area)
    {
        var corner = Vector2.Transform(new Vector2(area.Left, area.Top), frame);
        var shift = new Vector2(MathF.Round(corner.X) - corner.X, MathF.Round(corner.Y) - corner.Y) / scale;
        return area with { Left = area.Left + shift.X, Bottom = area.Bottom + shift.Y };
    }

    /// <summary>The borders keep their size, what lies between them is stretched.</summary>
    public void DrawSliced(Picture picture, Rect area)
    {
        Span<float> x = stackalloc float[4], y = stackalloc float[4], u = stackalloc float[4], v = stackalloc float[4];
        var (border, margin) = (picture.Border, picture.Outside);
        var (left, top) = (area.Left - margin, area.Top + margin);
        var (right, bottom) = (area.Right + margin, area.Bottom - margin);
        if (isOnPixels)
        {
            var high = Vector2.Transform(new Vector2(left, top), frame);
            var low = Vector2.Transform(new Vector2(right, bottom), frame);
            Slice(MathF.Round(high.X), MathF.Round(low.X), border.Left + margin,
                border.Right + margin, picture.Width + 2 * margin, scale, true, x, u);
            Slice(-MathF.Round(high.Y), -MathF.Round(low.Y), border.Top + margin,
                border.Bottom + margin, picture.Height + 2 * margin, scale, true, y, v);
        }
        else
        {
            Slice(left, right, border.Left + margin, border.Right + margin, picture.Width + 2 * margin, 1, false, x, u);
            Slice(-top, -bottom, border.Top + margin, border.Bottom + margin, picture.Height + 2 * margin, 1, false, y, v);
        }
        var own = frame;
        if (isOnPixels)
            frame = Matrix3x2.Identity;
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    Add(picture, null, scale, new(x[column], -y[row + 1], x[column + 1] - x[column], y[row + 1] - y[row]),
                        new(u[column], v[row], u[column + 1], v[row + 1]), tint);
        frame = own;
    }

    /// <summary>Cuts one direction into border, middle and border: places on the screen and shares of the picture.</summary>
    static void Slice(float from, float to, float low, float high, float total,
        float scale, bool isOnPixels, Span<float> places, Span<float> shares)
    {
        var (first, last, end) = (low * scale, high * scale, total * scale);
        // On whole pixels the strips are cut between pixels of the picture, too. At least one is left to be stretched.
        if (isOnPixels)
        {
            (first, end) = (MathF.Ceiling(first), MathF.Ceiling(end));
            last = MathF.Min(MathF.Ceiling(last), end - first - 1);
        }
        var room = MathF.Min(1, (to - from) / MathF.Max(0.001f, first + last));
        places[0] = from;
        places[1] = from + first * room;
        places[2] = to - last * room;
        places[3] = to;
        shares[0] = 0;
        shares[1] = first / (total * scale);
        shares[2] = (end - last) / (total * scale);
        shares[3] = end / (total * scale);
    }

    void Add(Picture? picture, object? texture, float sharpness, Rect area, Vector4 part, Vector4 color, float sweep = 0) => quads.Add(new()
    {
        Picture = picture,
        Texture = texture,
        Sharpness = sharpness,
        TopLeft = Vector2.Transform(new Vector2(area.Left, area.Top), frame),
        TopRight = Vector2.Transform(new Vector2(area.Right, area.Top), frame),
        BottomLeft = Vector2.Transform(new Vector2(area.Left, area.Bottom), frame),
        BottomRight = Vector2.Transform(new Vector2(area.Right, area.Bottom), frame),
        Part = part,
        Sweep = sweep,
        Color = color,
        Clip = view.Clip,
        Light = view.Light,
        IsGray = view.IsGray || graphic.IsGray || graphic.IsOff || graphic.Material?.Shader == Graphic.Gray.Shader,
        Material = graphic.Material?.Shader == Graphic.Gray.Shader ? null : graphic.Material,
    });
}
