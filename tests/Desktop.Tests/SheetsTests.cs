/*
 * Draws pictures, texts and lines with a WorldRenderer into a small off-screen target and checks
 * single pixels of the result. The constructor sets up one orthographic camera that all tests
 * share in form but not in state, since xUnit builds a new instance for each test. A test places
 * its renderers with Make, runs a frame, calls Draw on the camera and reads the target back.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Quillmar.Tests;
using SkiaSharp;

namespace Quillmar.Desktop.Tests;

/// <summary>Pictures and texts in the world, seen straight on: 20 pixels a unit.</summary>
public sealed class SheetsTests : GameTest
{
    readonly HiddenScreen screen;
    readonly WorldRenderer world;
    readonly Camera camera;

    public SheetsTests(HiddenScreen screen)
    {
        this.screen = screen;
        world = new(screen.Use(16, 16));
        Cameras.Device = world;
        camera = new SceneObject("Camera").Add<Camera>();
        // The camera looks along +z from here, so a smaller z is nearer. Its size of 5 reaches
        // five units up and down, 10 units on 200 pixels: a point (x, y) lands on pixel (100 +
        // 20x, 100 - 20y).
        camera.Transform.Position = new(0, 0, -10);
        (camera.IsOrthographic, camera.OrthographicSize, camera.Target) = (true, 5, new RenderTarget(200, 200));
        camera.Clear = ClearMode.Color;
        camera.Background = new(0, 0, 0, 1);
        camera.Settings = RenderSettings.Plain;
    }

    /// <summary>
    /// The target and the renderer go before the screen is left, because they were made while it
    /// was in use.
    /// </summary>
    public override void Dispose()
    {
        camera.Target!.Dispose();
        world.Dispose();
        screen.Leave();
        base.Dispose();
    }

    static T Make<T>(float x, float y, float z = 0) where T : Renderer, new()
    {
        var thing = new SceneObject("Sheet");
        thing.Transform.Position = new(x, y, z);
        return thing.Add<T>();
    }

    static Picture Plain(SKColor color) => new("plain", 100, 100, (canvas, area) =>
    {
        using var paint = new SKPaint { Color = color };
        canvas.DrawRect(area, paint);
    });

    /// <summary>
    /// Adds up the differences of red, green and blue and allows 11 in all, enough for rounding and
    /// soft edges; alpha is not compared.
    /// </summary>
    static void Near(uint expected, SKColor found)
    {
        var wanted = new SKColor(0xFF000000 | expected);
        Assert.True(System.Math.Abs(wanted.Red - found.Red) + System.Math.Abs(wanted.Green - found.Green)
            + System.Math.Abs(wanted.Blue - found.Blue) < 12, $"{found} instead of {wanted}");
    }

    [Fact]
    public void A_text_lies_on_its_picture_in_its_own_colours()
    {
        var area = Make<PictureRenderer>(0, 0);
        (area.Picture, area.Size, area.OwnLight) = (Plain(SKColors.Red), new(8, 8), 1);
        var text = Make<TextRenderer>(0, 0);
        text.Text = "<color=#0000FF>I</color>\nI";
        text.Size = 4;
        text.Rim = null;
        text.OwnLight = 1;
        Frames(1);
        camera.Draw();
        using var picture = camera.Target!.Read();
        Near(0x0000FF, picture.GetPixel(100, 50));
        Near(0xFFFFFF, picture.GetPixel(100, 150));
        // The picture covers pixels 20 to 180 both ways, so 50 lies on it beside the letters and 5
        // lies outside on the black background.
        Near(0xFF0000, picture.GetPixel(50, 50));
        Near(0x000000, picture.GetPixel(5, 100));
        // Picture and text must share a single draw call.
        Assert.Equal(1, world.DrawCalls);
    }

    [Fact]
    public void The_nearer_picture_covers_the_farther_one_and_a_higher_order_covers_both()
    {
        foreach (var (x, z, order, color) in ((float, float, int, SKColor)[])[(0, -1, 0, SKColors.Red),
            (1, 1, 0, SKColors.Lime), (2, 2, 1, SKColors.Blue)])
        {
            var renderer = Make<PictureRenderer>(x, 0, z);
            renderer.Picture = Plain(color);
            renderer.Size = new(2, 2);
            renderer.OwnLight = 1;
            renderer.Order = order;
        }
        Frames(1);
        camera.Draw();
        using var picture = camera.Target!.Read();
        // x = 0.75, where red (pixels 80 to 120) and lime (100 to 140) overlap: red has the
        // smaller z.
        Near(0xFF0000, picture.GetPixel(115, 100));
        // x = 1.75, where lime and blue (120 to 160) overlap: blue is farther away, but its order
        // is higher.
        Near(0x0000FF, picture.GetPixel(135, 100));
    }

    [Fact]
    public void A_line_repeats_its_picture_in_the_direction_of_its_way()
    {
        var line = Make<LineRenderer>(0, 0);
        // The front half of every step is white.
        line.Picture = new("step", 100, 100, (canvas, area) =>
        {
            using var paint = new SKPaint { Color = SKColors.White };
            canvas.DrawRect(area with { Bottom = area.MidY }, paint);
        });
        (line.Points, line.Width) = ([new(0, -4, 0), new(0, 4, 0)], 2);
        Frames(1);
        camera.Draw();
        using var picture = camera.Target!.Read();
        for (var step = 0; step < 4; step++)
        {
            Near(0x000000, picture.GetPixel(100, 170 - step * 40));
            Near(0xFFFFFF, picture.GetPixel(100, 150 - step * 40));
        }
    }
}
