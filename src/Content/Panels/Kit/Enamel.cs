using System;
using Quillmar.Engine;
using SkiaSharp;

namespace Quillmar.Content;

public enum Press { Up, Down, Off }

/// <summary>With a lip, which sinks when it is pressed. Low buttons keep their height, all others stretch.</summary>
public sealed record Enamel(uint Color, Press Press, float Height)
    : Surface($"Button {Color:X6} {Press} {Height}", 100, Height, Height < 90 ? new(42, Height / 2, 42, Height / 2 - 1)
        : Press == Press.Down ? new(42, 48, 42, 41) : new(42, 42, 42, 47), 18, (canvas, area) => Draw(canvas, area, Color, Press))
{
    static void Draw(SKCanvas canvas, SKRect area, uint color, Press press)
    {
        var (round, lip) = (MathF.Min(34, area.Height * 0.36f), press == Press.Down ? 5f : 13);
        if (press == Press.Down)
            area.Top += 8;
        else
            Skin.Shadow(canvas, area, round, 6, 0.25f);
        Surfaces.Slab(canvas, area, round, press == Press.Off ? Skin.Off : color, 5, lip, 0.3f);
        Surfaces.Sheen(canvas, new SKRect(area.Left + 11, area.Top + 7, area.Right - 11, area.Top + 7 + (area.Height - lip) * 0.36f),
            round * 0.8f, press == Press.Off ? 0.12f : 0.26f);
    }

    /// <summary>A button on this enamel sinks under the finger, and turns grey with its words while it is off.</summary>
    public void Move(Button button)
    {
        var (dark, off) = (Colors.Of(Kit.DarkOf(Color)), Colors.Of(Skin.OnOff));
        button.Pressed = Surfaces.Button(Color, Press.Down, Height).Picture;
        button.Off = Surfaces.Button(Color, Press.Off, Height).Picture;
        button.PressedOff = Surfaces.Button(Skin.Off, Press.Down, Height).Picture;
        button.OffTone = (dark, off);
        if (Press != Press.Off)
            return;
        // It is drawn as it would be in use, and off for now.
        button.LooksOff = true;
        button.Object.Get<Image>()!.Picture = Surfaces.Button(Color, Press.Up, Height).Picture;
        foreach (var label in button.Object.GetAllBelow<Label>(includeInactive: true))
        {
            label.Color = label.Color == off ? dark : label.Color;
            label.Rim = label.Rim == off ? dark : label.Rim;
        }
    }
}
