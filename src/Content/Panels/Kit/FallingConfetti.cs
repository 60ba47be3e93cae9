/*
 * Draws endlessly falling paper scraps without storing any state per scrap. Each late frame adds
 * to one shared clock and marks the graphic changed; Draw then works out every scrap's turn and
 * place anew from its index and that time.
 */
using System;
using Quillmar.Engine;
using SkiaSharp;
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace Quillmar.Content;

/// <summary>Scraps of paper that tumble down through its rectangle without end, as thickly in a wide window as in a tall one.</summary>
sealed class FallingConfetti : Graphic
{
    const float Length = 28, Breadth = 16, RoomEach = 23_000, Sway = 22;

    static readonly Picture[] scraps =
        Array.ConvertAll<uint, Picture>([Skin.Go, Skin.Info, Skin.Special, Skin.Stop, Skin.Noble, 0xFF7FB8], static color =>
        new($"Scrap {color:X6}", Length, Breadth, (canvas, area) =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = Skin.Color(color) };
            canvas.DrawRoundRect(area, 4, 4, paint);
        }) { Outside = 4, IsQuick = true });

    float time;

    protected override void OnLateFrame()
    {
        time += Clock.UnscaledDelta;
        MarkChanged();
    }

    protected override void Draw(Painter painter)
    {
        var area = this.RectTransform.Rect.Grow(Length);
        // One scrap for each 23,000 square units: an area of 1000 x 2300 gets 100.
        for (var i = 0; i < area.Width * area.Height / RoomEach; i++)
        {
            var swing = MathF.Tau * Chance.At(i, 23) + time * (1.5f + 2 * Chance.At(i, 24));
            // The remainder brings a scrap back to the top once it has fallen the full height; the
            // grown area puts that jump outside the rectangle.
            var fallen = (area.Height * Chance.At(i, 22) + time * (110 + 130 * Chance.At(i, 25))) % area.Height;
            var place = Matrix3x2.CreateScale(1, 0.7f + 0.3f * MathF.Sin(2 * swing)) * Matrix3x2.CreateRotation(i % 2 == 0 ? swing : -swing)
                * Matrix3x2.CreateTranslation(area.Left + area.Width * Chance.At(i, 21) + Sway * MathF.Sin(swing), area.Top - fallen);
            painter.Draw(scraps[i % scraps.Length], place, new(Length, Breadth));
        }
    }
}
