/*
 * Builds the wheel's boxes and paints them by code. Make stacks a painted face, a pale disc of
 * light, a label for each field, four sets of bulbs and the pointer, then hands pointer, light and
 * glowing bulbs to WheelLights. In each late frame that component reads the pointer's turn, looks
 * it up in Fields and moves the light and the glow. Angles are degrees with zero straight up, and
 * everything is measured from one hub near the lower edge. WheelLights takes the first field whose
 * end lies beyond the pointer, so Fields must stay sorted from left to right.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>A pointer swings over the fields of <see cref="WheelPanel"/>. Their angles count to the right.</summary>
static class FortuneWheel
{
    /// <summary>
    /// The hub lies HubHeight above the lower edge of the wheel's box. Painting and placing both
    /// use it, so face, labels, bulbs, light and pointer keep one centre. BulbGap is in degrees.
    /// </summary>
    const float Radius = 420, HubHeight = 70, BulbGap = 6.9f;

    /// <summary>From left to right.</summary>
    public static readonly (float From, float To, int Times)[] Fields =
        [.. WheelPanel.Fields.Skip(1).Reverse().Select(static field => (-field.To, -field.From, field.Times)), .. WheelPanel.Fields];

    /// <summary>
    /// Static fields are set in the order they are written, so this has to stay below Fields. The
    /// left end of the wheel is its negative, as the fields are mirrored.
    /// </summary>
    static readonly float edge = Fields[^1].To;

    /// <summary>Of the fields, from the middle one to both sides.</summary>
    static readonly (uint Color, float TextSize)[] looks = [(Skin.Special, 100), (Skin.Noble, 60), (Skin.Info, 48)];

    /// <summary>
    /// Counts steps from the middle field and stops at the last look. With five fields, index 2
    /// gives looks[0], 1 and 3 give looks[1], 0 and 4 give looks[2].
    /// </summary>
    static (uint Color, float TextSize) LookOf(int field) => looks[Math.Min(Math.Abs(field - Fields.Length / 2), looks.Length - 1)];

    /// <param name="angle">Of the pointer, to the left.</param>
    public static Box Make(float angle)
    {
        var pointer = new Box(90, 90, new Drawing(PaintPointer, 300), "m_TrsArrowCenter") { Turn = angle }.On(Bottom, 0, HubHeight);
        var light = new Box(2 * Radius, 2 * Radius,
            new Drawing((canvas, area) => Skin.Discs(canvas, area.MidX, area.MidY, (Skin.White, Radius)), 0), "light") { Alpha = 0.25f }
            .On(Bottom, 0, HubHeight).With<Image>((image, _) => image.Fill = FillMethod.Radial);
        var (even, odd) = (Bulbs(0, isGlowing: true), Bulbs(1, isGlowing: true));
        var wheel = new Box(760, 540, PaintFields).Add(light);
        foreach (var (i, field) in Fields.Index())
        {
            // Zero is up, so the sine goes to the right and the cosine up. A field centred on 30
            // degrees gets its label about 172 right of the hub and 299 above it.
            var (sin, cos) = MathF.SinCos((field.From + field.To) / 2 * MathF.PI / 180);
            wheel.Add(Label($"x{field.Times}", Title with { Size = LookOf(i).TextSize }).On(Bottom, sin * 345, HubHeight + cos * 345));
        }
        // Later boxes cover earlier ones: glowing bulbs lie over dull ones, which show when a
        // glowing set is switched off, and the pointer lies over all.
        return wheel.Add(Bulbs(0, isGlowing: false), Bulbs(1, isGlowing: false), even, odd.Hidden(), pointer)
            .With<WheelLights>((lights, parts) => (lights.Pointer, lights.Field, lights.Even, lights.Odd) =
                (parts.Place(pointer), parts.Get<Image>(light), parts[even], parts[odd]));
    }

    static void PaintFields(SKCanvas canvas, SKRect area)
    {
        var hub = new SKPoint(area.MidX, area.Bottom - HubHeight);
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        // Half of each stroke falls outside the radius: 31, 24, 20 and 6. The widest has to come
        // first, or it would cover the narrower rings.
        Sector(-edge, edge, Skin.Ink, 62);
        Sector(-edge, edge, Skin.TimberDark, 48);
        Sector(-edge, edge, Skin.Timber, 40);
        Sector(-edge, edge, Skin.Ink, 12);
        foreach (var (i, (from, to, _)) in Fields.Index())
        {
            var color = LookOf(i).Color;
            paint.Shader = SKShader.CreateRadialGradient(hub, Radius,
                [Skin.Color(color), Skin.Color(color), Skin.Color(Tint.Lighter(color, 0.4f))], [0, 0.5f, 1], SKShaderTileMode.Clamp);
            Sector(from, to, color, 0);
            // A shader would override the colour of the dividing line that follows.
            paint.Shader = null;
            if (to < edge)
                Sector(to, to, Skin.Ink, 7);
        }

        void Sector(float from, float to, uint color, float frame)
        {
            paint.Color = Skin.Color(color);
            paint.StrokeWidth = frame;
            paint.Style = frame > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            // Skia counts clockwise from the right, so 90 is taken off to start at the top. The
            // least sweep lets a sector with equal ends still give a line from hub to rim.
            canvas.DrawArc(SKRect.Create(hub.X - Radius, hub.Y - Radius, 2 * Radius, 2 * Radius),
                from - 90, MathF.Max(0.01f, to - from), true, paint);
        }
    }

    /// <summary>Turns about its knob.</summary>
    static void PaintPointer(SKCanvas canvas, SKRect area)
    {
        using var needle = SKPath.ParseSvgPathData("M-17 0 L-5 -272 H5 L17 0Z");
        Skin.Discs(canvas, area.MidX, area.MidY, (Skin.Ink, 52));
        canvas.Save();
        canvas.Translate(area.MidX, area.MidY);
        canvas.Inked(needle, Skin.Stop, 7);
        canvas.Restore();
        Skin.Discs(canvas, area.MidX, area.MidY, (0xE08A14u, 45), (0xFFC93Cu, 40), (0xFFE7A8u, 20));
    }

    /// <summary>Every other one along the rim.</summary>
    static Box Bulbs(int first, bool isGlowing) => new Box(760, 540, (canvas, area) =>
    {
        // Starting with 0 gives seven bulbs, from -6 to 6, and with 1 the six between them. The
        // outermost stand at 41.4 degrees.
        for (var i = first - 6; i <= 6; i += 2)
        {
            var (sin, cos) = MathF.SinCos(i * BulbGap * MathF.PI / 180);
            Skin.Discs(canvas, area.MidX + sin * 443, area.Bottom - HubHeight - cos * 443, (Skin.Ink, 17),
                (isGlowing ? 0xFFF6B0u : 0xE0A25Eu, 12), (isGlowing ? 0xFFFFFFu : 0xF2BF7Cu, 6));
        }
    }, "bulbs").At(Middle);
}
