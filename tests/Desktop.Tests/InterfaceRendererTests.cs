/*
 * Checks the drawn interface pixel by pixel. A test describes its quads with Add, in units from
 * the upper left corner. Frame then clears the hidden screen to the paper colour, draws all quads
 * and reads the picture back; Settle repeats this until no picture waits for painting any more.
 * Tests about a first frame call Frame directly, the others Settle.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Runtime.InteropServices;
using System.Threading;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Quillmar.Tests;
using SkiaSharp;

namespace Quillmar.Desktop.Tests;

public sealed class InterfaceRendererTests : GameTest
{
    const int Width = 400, Height = 300;

    static readonly SKColor paper = new(0xFF, 0xF5, 0xE0);

    readonly HiddenScreen screen;
    readonly WorldRenderer world;
    readonly InterfaceRenderer renderer;
    /// <summary>
    /// Kept from frame to frame, so that Settle can draw the same quads again. A test that wants
    /// others clears the list first.
    /// </summary>
    readonly List<Quad> quads = [];

    public InterfaceRendererTests(HiddenScreen screen)
    {
        this.screen = screen;
        // Use makes the context current on this thread, which both renderers need from their first
        // call on. It also skips the test where nothing can be drawn.
        world = new(screen.Use(Width, Height));
        renderer = new(world);
        // Lets pictures arrive later than the frame that first asks for them, which Settle and the
        // test of waiting count on.
        Assets.IsImmediate = false;
    }

    /// <summary>
    /// The renderers go first, while the context is still current; Leave gives it up.
    /// </summary>
    public override void Dispose()
    {
        renderer.Dispose();
        world.Dispose();
        screen.Leave();
        base.Dispose();
    }

    /// <summary>Columns of red and blue, one unit wide, within a transparent rim.</summary>
    static Picture Stripes(float width, float height) => new("stripes", width, height, (canvas, area) =>
    {
        using var paint = new SKPaint();
        for (var x = 0; x < width; x++)
        {
            paint.Color = x % 2 == 0 ? SKColors.Red : SKColors.Blue;
            canvas.DrawRect(SKRect.Create(area.Left + x, area.Top, 1, height), paint);
        }
    }) { Outside = 1 };

    /// <summary>
    /// A square of one colour, so that a wrong place or a mixed-up picture shows in a single pixel.
    /// </summary>
    static Picture Plain(string name, SKColor color, float size = 20) => new(name, size, size, (canvas, area) =>
    {
        using var paint = new SKPaint { Color = color };
        canvas.DrawRect(area, paint);
    });

    /// <summary>Left and top from the upper left corner of the window.</summary>
    void Add(Picture? picture, float left, float top, float width, float height,
        Vector4? part = null, float sharpness = 1, Func<Quad, Quad>? change = null)
    {
        // Quads count upwards from the lower edge, the arguments downwards from the upper one. In
        // a window 300 high, a top of 20 and a height of 8 become 280 for the upper corners and
        // 272 for the lower ones.
        var quad = new Quad
        {
            Picture = picture, Sharpness = sharpness, Part = part ?? new(0, 0, 1, 1), Color = Vector4.One, Clip = new(0, 0, Width, Height),
            TopLeft = new(left, Height - top), TopRight = new(left + width, Height - top),
            BottomLeft = new(left, Height - top - height), BottomRight = new(left + width, Height - top - height),
        };
        quads.Add(change == null ? quad : change(quad));
    }

    /// <summary>
    /// Clearing also binds the hidden framebuffer, so it has to come before the drawing.
    /// </summary>
    SKBitmap Frame()
    {
        screen.Clear(paper);
        renderer.Draw(CollectionsMarshal.AsSpan(quads), Width, Height);
        return screen.Read();
    }

    /// <summary>Frames until everything is painted and rests.</summary>
    SKBitmap Settle()
    {
        // Waiting can be zero before the first frame has asked for anything, hence at least three
        // frames. The short sleep gives the painting time to go on, and after 5,000 rounds the
        // test fails instead of hanging.
        for (var i = 0; i < 3 || renderer.Waiting > 0; i++)
        {
            Frame();
            Thread.Sleep(1);
            Assert.True(i < 5000, "Pictures are still waiting to be painted");
        }
        return Frame();
    }

    [Fact]
    public void What_lies_on_whole_pixels_is_drawn_pixel_by_pixel()
    {
        // The picture of 200 by 6 has a rim of 1 on each side, so a quad of 202 by 8 shows it at
        // its own size. The first stripe is then at 31, and columns 30 and 231 are rim through
        // which the paper shows.
        Add(Stripes(200, 6), 30, 20, 202, 8);
        var picture = Settle();
        for (var x = 0; x < 200; x++)
            Assert.Equal(x % 2 == 0 ? SKColors.Red : SKColors.Blue, picture.GetPixel(31 + x, 24));
        Assert.Equal(paper, picture.GetPixel(30, 24));
        Assert.Equal(paper, picture.GetPixel(231, 24));
    }

    /// <summary>Its four corners keep their size; neither their colours nor gaps show in the stretched middle.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 0.37f)]
    [InlineData(0.77f, 0.2f)]
    public void A_stretched_surface_has_neither_gaps_nor_smears(float scale, float shift)
    {
        // A red edge of 8 units around a green middle. A gap between the pieces would let the
        // paper through, and a smear would mix the two colours.
        var frame = new Picture("frame", 30, 30, (canvas, area) =>
        {
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(area, paint);
            paint.Color = SKColors.Lime;
            canvas.DrawRect(SKRect.Inflate(area, -8, -8), paint);
        });
        // Nine pieces: each takes a third of the picture each way, but the outer ones stay 10
        // units wide while the middle one is stretched from 10 to 290.
        float[] places = [0, 10, 290, 300], parts = [0, 1 / 3f, 2 / 3f, 1];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                Add(frame, 20 + (shift + places[column]) * scale, 10 + (shift + places[row]) * scale,
                    (places[column + 1] - places[column]) * scale, (places[row + 1] - places[row]) * scale,
                    new(parts[column], parts[row], parts[column + 1], parts[row + 1]), scale);
        var picture = Settle();
        // Runs through the middle row and keeps 4 units away from the red edge, so the soft border
        // between the colours stays out. The next loop runs along the middle of the upper edge.
        for (var x = 12; x < 288; x++)
            Assert.Equal(SKColors.Lime, picture.GetPixel((int)(20 + x * scale), (int)(10 + 150 * scale)));
        for (var x = 2; x < 298; x++)
            Assert.Equal(SKColors.Red, picture.GetPixel((int)(20 + x * scale), (int)(10 + 4 * scale)));
    }

    [Fact]
    public void Colour_clip_and_grey_look_change_a_picture_and_transparency_blends()
    {
        // One picture serves three of the quads. They stand 40 units apart, so each result can be
        // read without its neighbours.
        var white = Plain("white", SKColors.White);
        Add(white, 0, 0, 20, 20, change: quad => quad with { Color = new(1, 0.5f, 0, 1) });
        Add(white, 40, 0, 20, 20, change: quad => quad with { Color = new(0, 0, 0, 0.5f) });
        Add(white, 80, 0, 20, 20, change: quad => quad with { Clip = new(0, 0, 90, Height) });
        Add(Plain("red", SKColors.Red), 120, 0, 20, 20, change: quad => quad with { IsGray = true });
        Add(null, 160, 0, 20, 20, change: quad => quad with { Color = new(0, 0, 1, 1) });
        var picture = Settle();
        Assert.Equal(new SKColor(255, 128, 0), picture.GetPixel(10, 10));
        // Black at half opacity leaves half of the paper's colour; the rounding is left to Near.
        Near(new SKColor((byte)(paper.Red / 2), (byte)(paper.Green / 2), (byte)(paper.Blue / 2)), picture.GetPixel(50, 10));
        // The clip ends at 90, in the middle of this quad: 88 is still drawn and 92 is not.
        Assert.Equal(SKColors.White, picture.GetPixel(88, 10));
        Assert.Equal(paper, picture.GetPixel(92, 10));
        Near(new SKColor(122, 71, 69), picture.GetPixel(130, 10));
        Assert.Equal(SKColors.Blue, picture.GetPixel(170, 10));
    }

    [Theory]
    [InlineData(0.2f, "#...")]
    [InlineData(0.6f, "##..")]
    [InlineData(0.8f, "###.")]
    public void A_share_of_a_turn_is_seen_from_the_top(float share, string seen)
    {
        // The share runs clockwise from the top, around the middle at (150, 150). The four places
        // lie at about 7, 104, 256 and 353 degrees. A share of 0.2 ends at 72 degrees and covers
        // the first, 0.6 ends at 216 and covers two, 0.8 ends at 288 and covers three.
        Add(null, 100, 100, 100, 100, change: quad => quad with { Color = new(0, 0, 1, 1), Sweep = share });
        var picture = Settle();
        // Just after the top, the right, the bottom and just before the top.
        (int X, int Y)[] places = [(155, 110), (190, 160), (110, 160), (145, 110)];
        var found = string.Concat(places.Select(place => picture.GetPixel(place.X, place.Y) == SKColors.Blue ? '#' : '.'));
        Assert.Equal(seen, found);
    }

    /// <summary>
    /// Allows the three channels to be off by 8 steps in all, for blending that rounds differently.
    /// </summary>
    static void Near(SKColor expected, SKColor found) =>
        Assert.True(Math.Abs(expected.Red - found.Red) + Math.Abs(expected.Green - found.Green) + Math.Abs(expected.Blue - found.Blue) < 9,
            $"{found} instead of {expected}");

    [Fact]
    public void No_frame_waits_for_a_picture()
    {
        // Holds the painting back for as long as the test wants, so that the result does not
        // depend on speed.
        using var gate = new ManualResetEventSlim();
        var painted = 0;
        var slow = new Picture("slow", 50, 50, (canvas, area) =>
        {
            // Counted with Interlocked because the painting happens on another thread than the
            // test.
            Interlocked.Increment(ref painted);
            gate.Wait();
            canvas.Clear(SKColors.Red);
        });
        Add(slow, 100, 100, 50, 50);
        // If the frame waited for the picture, it would hang here, since the gate is still closed.
        Assert.Equal(paper, Frame().GetPixel(125, 125));
        gate.Set();
        Assert.Equal(SKColors.Red, Settle().GetPixel(125, 125));
        // Until it is there in a new size, the old one stands for it.
        gate.Reset();
        quads.Clear();
        // Twice the size and the sharpness call for a new painting, while the gate is closed
        // again. Place (190, 190) lies outside the first quad, so the red there is the old
        // picture, stretched.
        Add(slow, 100, 100, 100, 100, sharpness: 2);
        Assert.Equal(SKColors.Red, Frame().GetPixel(190, 190));
        gate.Set();
        Settle();
        // Once for each size: the many frames in between must not have started the painting again.
        Assert.Equal(2, painted);
    }

    [Fact]
    public void A_letter_is_there_in_its_first_frame()
    {
        var letter = Letters.Get(new('H'), heavy: true).Plain!.Picture;
        // Frame is called without Settle, so the letter has to be ready when it is first drawn,
        // unlike other pictures.
        Add(letter, 100, 100, letter.Width, letter.Height, change: quad => quad with { Color = new(0, 0, 0, 1) });
        Assert.Equal(SKColors.Black, Frame().GetPixel(110, 130));
    }

    [Fact]
    public void A_full_screen_of_quads_takes_few_draws()
    {
        // 600 quads of 10 by 20 in 40 columns and 15 rows cover the 400 by 300 window exactly.
        // Every tenth has no picture, so plain colours must fit into the same few draws.
        var pictures = Enumerable.Range(0, 60).Select(i => Plain($"{i}", new SKColor((byte)(i * 4), 0, 0))).ToArray();
        for (var i = 0; i < 600; i++)
            Add(i % 10 == 9 ? null : pictures[i % 60], i % 40 * 10, i / 40 * 20, 10, 20, sharpness: 0.5f);
        Settle();
        // The lower bound makes sure that something was drawn at all.
        Assert.InRange(renderer.DrawCalls, 1, 3);
    }

    [Fact]
    public void More_pictures_than_fit_into_one_layer_keep_their_colours()
    {
        // Each takes a quarter of a layer, and some are too large for it.
        var pictures = Enumerable.Range(0, 11)
            .Select(i => Plain($"{i}", new SKColor((byte)(i * 20), 100, 0), i % 5 == 4 ? 1500 : 900)).ToArray();
        // The pictures overlap, and each covers the ones before it from its left edge on. What
        // stays visible of picture i is a strip 30 wide that begins at i * 30, and the test reads
        // its middle.
        foreach (var (i, picture) in pictures.Index())
            Add(picture, i * 30, 0, picture.Width, picture.Height);
        var drawn = Settle();
        for (var i = 0; i < pictures.Length; i++)
            Assert.Equal(new SKColor((byte)(i * 20), 100, 0), drawn.GetPixel(i * 30 + 15, 100));
    }

    [Fact]
    public void Ready_pixels_and_what_a_camera_draws_stand_upright()
    {
        var halves = new SKBitmap(new SKImageInfo(10, 10, SKColorType.Rgba8888, SKAlphaType.Premul));
        halves.Erase(SKColors.Red);
        // Red above and green below, so a picture that stands on its head is noticed.
        halves.Erase(SKColors.Lime, new SKRectI(0, 5, 10, 10));
        var texture = new Texture(halves);
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -5);
        (camera.IsOrthographic, camera.OrthographicSize, camera.Target) = (true, 1, new RenderTarget(50, 50));
        (camera.Clear, camera.Settings) = (ClearMode.Color, RenderSettings.Plain);
        // The picture measures 2 by 2 units and stands before a camera of orthographic size 1, so
        // that it fills the square target.
        var seen = new SceneObject("Seen").Add<PictureRenderer>();
        (seen.Texture, seen.Size, seen.OwnLight) = (texture, new(2, 2), 1);
        Frames(1);
        // Draws what the camera sees into its target, which has to be there before the second quad
        // shows it.
        world.Draw(Width, Height);
        Add(null, 0, 0, 100, 100, change: quad => quad with { Texture = texture });
        Add(null, 100, 0, 100, 100, change: quad => quad with { Texture = camera.Target });
        var picture = Settle();
        // Column 50 is in the quad with the ready pixels, column 150 in the one with the camera's
        // target. Both must have red on top, although their rows come from different sources.
        foreach (var x in (int[])[50, 150])
        {
            Assert.Equal(SKColors.Red, picture.GetPixel(x, 20));
            Assert.Equal(SKColors.Lime, picture.GetPixel(x, 80));
        }
    }

    [Fact]
    public void A_mask_darkens_all_but_its_hole()
    {
        // The hole lies 64 canvas units to the right of the middle.
        var unit = Height / 1920f;
        var mask = new Material("CircleMask").Set("_Position", new Vector4(64, 0, 0, 0)).Set("_Radius", 256);
        Add(null, 0, 0, Width, Height, change: quad => quad with { Material = mask });
        var picture = Settle();
        // One unit is 300 / 1920 = 0.15625 pixels, so the hole has its middle at x = 210 and a
        // radius of 40. The next check at 247 is just inside, and the one at 166 is just outside.
        Assert.Equal(paper, picture.GetPixel((int)(Width / 2 + 64 * unit), Height / 2));
        Assert.Equal(paper, picture.GetPixel((int)(Width / 2 + (64 + 240) * unit), Height / 2));
        Assert.True(picture.GetPixel((int)(Width / 2 + (64 - 280) * unit), Height / 2).Red < 130);
        // Otherwise the first mask would still darken the picture under the second one.
        quads.Clear();
        mask = new Material("HighlightMask").Set("_CenterX", 0.25f).Set("_CenterY", 0.75f)
            .Set("_Width", 0.1f).Set("_Height", 0.05f).Set("_Shape", 1).Set("_CheckEdge", -1);
        Add(null, 0, 0, Width, Height, change: quad => quad with { Material = mask });
        picture = Settle();
        // The middle is at x = 100 and, since _CenterY counts from below, 75 from the top. The
        // hole reaches 0.1 * 400 = 40 pixels to each side and 0.05 * 300 = 15 up and down: 36 to
        // the right is inside, 20 below is outside.
        Assert.Equal(paper, picture.GetPixel(Width / 4 + 36, Height / 4));
        Assert.True(picture.GetPixel(Width / 4, Height / 4 + 20).Red < 130);
    }
}
