/*
 * Plays small scenes in a real GameWindow and judges them by the colours in its picture. Open
 * makes the window, a camera and a green meadow; Put adds coloured tables; Frames lets the game
 * run and draw; TakePicture fetches the result, and At finds the pixel that shows a given point of
 * the world. The colours are chosen so that IsRed, IsBlue and IsGreen can tell a thing from the
 * ground behind it. Where no window can be opened, the tests are skipped.
 */
using System;
using System.IO;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Quillmar.Tests;
using SDL;
using Silk.NET.OpenGL;
using SkiaSharp;
using Shader = Quillmar.Engine.Desktop.Shader;

namespace Quillmar.Desktop.Tests;

/// <summary>Opens the real window and looks at its picture.</summary>
public sealed class WorldTests : GameTest
{
    static readonly Vector4 white = new(1, 1, 1, 1), red = new(1, 0.1f, 0.1f, 1), blue = new(0.1f, 0.1f, 1, 1);

    /// <summary>A meadow with whatever the test puts on it, in a window of 480 x 270.</summary>
    static GameWindow Open(int samples = 4)
    {
        GameWindow window;
        try
        {
            window = new(new() { Size = (480, 270), IsSteady = true, Quality = new(samples, 1024) });
        }
        catch (NoWindowException exception)
        {
            Assert.Skip(exception.Message);
            // Assert.Skip has already thrown; without this line the compiler would not accept that
            // window is assigned below.
            throw;
        }
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new(20.5f, 22, -12.2f);
        camera.Transform.LookAt(default);
        // The meadow casts no shadow, so it is missing from the count of shadow triangles that the
        // swarm test expects.
        Put(Square(30), default, new(0.4f, 0.65f, 0.3f, 1)).CastsShadow = false;
        return window;
    }

    static MeshRenderer Put(Mesh mesh, Vector3 place, Vector4 color)
    {
        var thing = new SceneObject("Thing");
        thing.Transform.Position = place;
        return (MeshRenderer)thing.Add(new MeshRenderer { Mesh = mesh, Tint = color });
    }

    static Mesh Square(float half) => new([.. Corners(half, 0)], [0, 2, 1, 1, 2, 3]);

    /// <summary>
    /// A level square facing up. The corners run along x first and then along z, and the indices 0,
    /// 2, 1 and 1, 2, 3 used with them turn both triangles the same way, upwards.
    /// </summary>
    static Vertex[] Corners(float half, float height) =>
    [
        new(new(-half, height, -half), Vertex.PackFacing(Vector3.UnitY, 0), 0),
        new(new(half, height, -half), Vertex.PackFacing(Vector3.UnitY, 0), 0),
        new(new(-half, height, half), Vertex.PackFacing(Vector3.UnitY, 0), 0),
        new(new(half, height, half), Vertex.PackFacing(Vector3.UnitY, 0), 0),
    ];

    /// <summary>Only its lid, one unit above its place; enough to be seen and to cast a shadow.</summary>
    static readonly Mesh table = new(Corners(1, 1), [0, 2, 1, 1, 2, 3]);

    /// <summary>
    /// Gives the colour of whatever covers the place, not necessarily of a thing standing there.
    /// The main camera must still be where it was when the picture was taken, and the place must
    /// lie within the view.
    /// </summary>
    static SKColor At(SKBitmap picture, Vector3 place)
    {
        var point = Cameras.Main!.ToScreen(place);
        // Screen points count from the bottom and bitmap rows from the top: in a picture 270 high,
        // y = 0 is row 269.
        return picture.GetPixel((int)point.X, picture.Height - 1 - (int)point.Y);
    }

    /// <summary>
    /// 765 is three times 255, so white gives 1.
    /// </summary>
    static float Brightness(SKColor color) => (color.Red + color.Green + color.Blue) / 765f;
    static bool IsRed(SKColor color) => color.Red > 2 * color.Green && color.Red > 2 * color.Blue;
    static bool IsBlue(SKColor color) => color.Blue > 2 * color.Red && color.Blue > 2 * color.Green;
    /// <summary>
    /// Milder than the tests for red and blue, since the green of the meadow is only 0.65 / 0.4,
    /// about 1.6 times, its red.
    /// </summary>
    static bool IsGreen(SKColor color) => color.Green > color.Red * 1.2f && color.Green > color.Blue * 1.2f;

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void Models_stand_where_the_camera_says_and_cast_shadows_away_from_the_sun(int samples)
    {
        using var window = Open(samples);
        var thing = Put(table, new(2, 0, 3), red);
        Frames(2);
        using var picture = window.TakePicture();
        Assert.True(IsRed(At(picture, new(2, 1, 3))));
        Assert.True(IsGreen(At(picture, new(8, 0, 3))));
        // The direction to the sun, stretched until it rises by one unit. The lid is one unit
        // high, so its shadow lies one such length back: a sun at (1, 2, 0) would give (0.5, 1, 0)
        // and a shadow around (1.5, 0, 3).
        var way = Daylight.Current.Sun / Daylight.Current.Sun.Y;
        var shade = new Vector3(2, 1, 3) - way;
        // The shadow must be darker than open ground, but not black.
        Assert.InRange(Brightness(At(picture, shade)) / Brightness(At(picture, new(8, 0, 3))), 0.2f, 0.85f);

        // It moves, and something else is put in its place.
        thing.Transform.Position = new(-6, 0, 0);
        Put(table, new(2, 0, 3), blue);
        Frames(1);
        using var later = window.TakePicture();
        Assert.True(IsRed(At(later, new(-6, 1, 0))));
        Assert.True(IsBlue(At(later, new(2, 1, 3))));

        thing.Object.Destroy();
        Frames(2);
        using var last = window.TakePicture();
        // Nothing is left at this point in the air, so the meadow behind it shows.
        Assert.True(IsGreen(At(last, new(-6, 1, 0))));
    }

    [Fact]
    public void A_material_has_all_its_textures_from_the_first_frame_on()
    {
        using var window = Open();
        // The shader must be known by its name before a material asks for it. It takes red from
        // one texture and blue from the other, so a missing or exchanged texture spoils the
        // magenta.
        Surfaces.Add(new("Mixture", Surfaces.ModelVertex, Surfaces.Version + Surfaces.SolidOutput + """
            uniform sampler2D first, second;
            void main() { finish(vec3(texture(first, vec2(0.5)).r, 0, texture(second, vec2(0.5)).b), vec3(0, 1, 0)); }
            """));
        Put(table, default, red).SharedMaterial = new Material("Mixture").Set("first", Plain(SKColors.Red)).Set("second", Plain(SKColors.Blue));
        // One frame only, since the textures have to be there in the very first.
        Frames(1);
        using var picture = window.TakePicture();
        Assert.Equal(SKColors.Magenta, At(picture, Vector3.UnitY));

        static Engine.Texture Plain(SKColor color)
        {
            var pixels = new SKBitmap(1, 1);
            pixels.Erase(color);
            return new(pixels);
        }
    }

    [Fact]
    public void An_effect_ends_where_its_frame_does()
    {
        using var window = Open();
        var thing = Put(table, default, red);
        thing.SharedMaterial = Material.Framed;
        // The table stands at the origin with its lid at height 1, from -1 to 1 in x. These limits
        // cut off its half with negative x and leave the height free.
        thing.Material.Set("_MinX", 0).Set("_MaxX", 5).Set("_MinY", 0).Set("_MaxY", 2);
        Frames(2);
        using var picture = window.TakePicture();
        Assert.Equal((false, true), (IsRed(At(picture, new(-0.5f, 1, 0))), IsRed(At(picture, new(0.5f, 1, 0)))));
        // The upper limit now lies below the lid, so the half that was visible must vanish too.
        thing.Material.Set("_MaxY", 0.5f);
        Frames(1);
        using var later = window.TakePicture();
        Assert.False(IsRed(At(later, new(0.5f, 1, 0))));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void What_must_never_be_hidden_shows_pale_and_evenly_through_a_roof(int samples)
    {
        using var window = Open(samples);
        // All three lids lie on one line from the spot to the eye: the body's at the spot itself,
        // the load's one unit nearer, the roof's five units nearer and so in front of both.
        var (spot, toEye) = (Vector3.UnitY, Vector3.Normalize(Cameras.Main!.Transform.Position - Vector3.UnitY));
        var (body, load, roof) = (Put(table, default, red), Put(table, toEye, red), Put(table, toEye * 5, blue));
        SKColor Look()
        {
            Frames(2);
            using var picture = window.TakePicture();
            return At(picture, spot);
        }

        // Nothing is marked yet, so this is the plain blue of the roof.
        var plain = Look();
        body.RenderingLayers |= Renderer.NeverHidden;
        var pale = Look();
        Assert.InRange(pale.Red - plain.Red, 60, 130);
        load.RenderingLayers |= Renderer.NeverHidden;
        // Two marked things now lie behind each other at this pixel; the paleness must not be
        // applied twice.
        Assert.Equal(pale, Look());
        roof.Object.Destroy();
        // Without the roof the marked things show in their full colour.
        Assert.True(IsRed(Look()));
    }

    [Fact]
    public void Of_a_swarm_only_those_are_drawn_that_show_or_whose_shadow_does()
    {
        using var window = Open();
        var (shade, way) = (new Vector3(2, 0, 3), Daylight.Current.Sun / Daylight.Current.Sun.Y);
        // In view; high above it with its shadow in view; beside it with its shadow outside, too.
        Vector3[] places = [new(-4, 0, -4), shade + way * 22 - Vector3.UnitY, new(-4, 0, -23)];
        new SceneObject("Swarm")
            .Add(new StillSwarm { Mesh = table, Standing = new(Array.ConvertAll(places, Matrix4x4.CreateTranslation)) });
        Frames(2);
        using var picture = window.TakePicture();
        Assert.InRange(Brightness(At(picture, shade)) / Brightness(At(picture, new(8, 0, 3))), 0.2f, 0.85f);
        // Drawn are the two triangles of the meadow and the first table, 4 in all. Shadows come
        // from the first and second tables, again 4; the third counts in neither.
        Assert.Equal((2 + table.Triangles, 2 * table.Triangles), (window.Renderer.Triangles, window.Renderer.ShadowTriangles));
    }

    [Fact]
    public void What_moves_in_fixed_steps_is_drawn_on_its_way()
    {
        using var window = Open();
        var train = new SceneObject("Train").Add<Train>();
        var wagon = Put(table, new(0, 0, 3), red);
        wagon.Transform.SetParent(train.Transform);
        // The train has made one step, from 0 to -4, and is drawn halfway between the two.
        GameLoop.Frame(0.03); // half a step beyond the first one
        ExpectAt(-2);
        // No new step falls due; the picture goes on to three quarters of the way.
        GameLoop.Frame(0.005);
        ExpectAt(-3);
        // The second step has led to -8, and the picture is halfway between -4 and -8.
        GameLoop.Frame(0.015); // half a step beyond the second one
        ExpectAt(-6);
        // Without further steps the train comes to rest where the last one left it, and the
        // picture catches up.
        train.IsEnabled = false;
        GameLoop.Frame(0.02);
        ExpectAt(-8);
        // A position set from outside a step shows at once, with no glide from -8.
        train.Transform.Position = default;
        GameLoop.Frame(0.001);
        ExpectAt(0);

        // The table reaches one unit to each side, so red at both 0.9 left and 0.9 right means
        // that it stands within about 0.1 of x.
        void ExpectAt(float x)
        {
            using var picture = window.TakePicture();
            Assert.True(IsRed(At(picture, new(x + 0.9f, 1, 3))) && IsRed(At(picture, new(x - 0.9f, 1, 3))), $"It is not at {x}");
        }
    }

    /// <summary>
    /// Moves itself in fixed steps only. The wagon is its child and has no movement of its own, so
    /// the test also shows that children follow the smoothed way.
    /// </summary>
    class Train : SceneComponent
    {
        protected override void OnFixedStep() => Transform.Position -= new Vector3(4, 0, 0);
    }

    [Fact]
    public void Figures_swarms_pictures_and_lines_are_drawn_too()
    {
        using var window = Open();
        var figure = new SceneObject("Figure");
        // The object stays at the origin and the bone alone carries the mesh to x = 3; the ground
        // seen at (0, 1, 0) proves that it is not drawn there as well.
        figure.Add(new FigureRenderer { Figure = table, Tint = red, Bones = [Matrix4x4.CreateTranslation(3, 0, 0)] });
        new SceneObject("Swarm").Add(new Swarm { Mesh = table });
        // Sign and line lie slightly above the ground, so that the meadow at height 0 does not
        // cover them.
        var sign = new SceneObject("Sign");
        (sign.Transform.Position, sign.Transform.Angles) = (new(0, 0.05f, 7), new(90, -90, 0));
        sign.Add(new PictureRenderer { Picture = new("Flag", 200, 200, PaintFlag), OwnLight = 1 });
        new SceneObject("Line")
            .Add(new LineRenderer { Points = [new(-3, 0.1f, -9), new(5, 0.1f, -9)], Width = 0.6f, Color = blue, IsFlat = true });
        Frames(2);
        using var picture = window.TakePicture();
        Assert.True(IsRed(At(picture, new(3, 1, 0))));
        Assert.True(IsGreen(At(picture, new(0, 1, 0))));
        Assert.True(IsBlue(At(picture, new(-5, 1, 0))));
        Assert.True(IsBlue(At(picture, new(-5, 1, 5))));
        // Its right is +z and its top -x, readable for this camera.
        Assert.True(IsRed(At(picture, new(0, 0, 6.5f))));
        Assert.True(IsBlue(At(picture, new(0, 0, 7.5f))));
        Assert.True(IsBlue(At(picture, new(4, 0.1f, -9))));

        static void PaintFlag(SKCanvas canvas, SKRect area)
        {
            using var paint = new SKPaint { Color = SKColors.Red };
            // Red everywhere first, then blue over the right half, so the two halves tell which
            // way round the sign is drawn.
            canvas.DrawRect(area, paint);
            paint.Color = SKColors.Blue;
            canvas.DrawRect(area with { Left = area.MidX }, paint);
        }
    }

    /// <summary>
    /// Places two tables itself instead of holding a fixed list.
    /// </summary>
    class Swarm : SwarmRenderer
    {
        public Swarm() => Tint = blue;
        /// <summary>
        /// The sphere has to hold all that Place adds: the farthest corner, at (-6, 1, 6), is about
        /// 3.8 from the middle.
        /// </summary>
        public override (Vector3 Middle, float Radius) Reach => (new(-5, 0, 2.5f), 5);

        public override void Place(System.Collections.Generic.List<Placement> places)
        {
            places.Add(new(Matrix4x4.CreateTranslation(-5, 0, 0), blue));
            places.Add(new(Matrix4x4.CreateTranslation(-5, 0, 5), blue));
        }
    }

    [Fact]
    public void A_camera_fills_its_target_with_what_its_layers_show()
    {
        using var window = Open();
        // At x = 100 the tables are far outside the meadow, which ends at 30, so no ground gets
        // into the small picture.
        Put(table, new(100, 0, 0), red).Object.Layer = 9;
        Put(table, new(103, 0, 0), blue);
        using var target = new RenderTarget(80, 40);
        var camera = new SceneObject("Model camera").Add<Camera>();
        camera.Target = target;
        // Layers is a mask with one bit for each layer, so only the red table is shown.
        camera.Layers = 1u << 9;
        camera.Clear = ClearMode.Color;
        camera.Settings = RenderSettings.Plain;
        (camera.IsOrthographic, camera.OrthographicSize) = (true, 3);
        (camera.Transform.Position, camera.Transform.Angles) = (new(100, 10, 0), new(90, 0, 0));
        // The camera looks straight down and sees 6 units on 40 pixels, about 6.7 pixels a unit.
        // Pixel 40 is then x = 100, and pixel 65 is x = 103.75, on the blue table that must not
        // appear.
        Frames(1);
        using var pixels = target.Read();
        Assert.True(IsRed(pixels.GetPixel(40, 20)));
        Assert.Equal(255, pixels.GetPixel(40, 20).Alpha);
        // An alpha of 0 means that nothing was drawn there.
        Assert.Equal(0, pixels.GetPixel(65, 20).Alpha);

        // On demand, without waiting for a frame.
        camera.Transform.Position = new(102, 10, 0);
        camera.Draw();
        using var moved = target.Read();
        // Seen from x = 102 the red table has moved two units, or 13 pixels, to the left, from 40
        // to 27. Pixel 45 would again be on the blue table.
        Assert.True(IsRed(moved.GetPixel(27, 20)));
        Assert.Equal(0, moved.GetPixel(45, 20).Alpha);
    }

    [Fact]
    public void Features_draw_at_their_point_and_can_be_taken_away()
    {
        using var window = Open();
        // Declared after the window and therefore disposed before it, while the graphics context
        // its shader needs still exists.
        using var feature = new Negative(window.Renderer);
        Put(table, default, red);
        // The renderer asks its listeners which passes a view should have; taking the listener
        // away later is enough to end the effect.
        window.Renderer.Collecting += feature.Collect;
        Frames(1);
        using var negative = window.TakePicture();
        window.Renderer.Collecting -= feature.Collect;
        Frames(1);
        using var picture = window.TakePicture();
        Assert.True(IsRed(At(picture, new(0, 1, 0))));
        var (color, turned) = (At(picture, new(0, 1, 0)), At(negative, new(0, 1, 0)));
        // A colour and its inverse add up to 255; two are allowed for rounding.
        Assert.InRange(color.Red + turned.Red, 253, 257);
        Assert.InRange(color.Green + turned.Green, 253, 257);
        // Facing and depth were there to be read.
        Assert.InRange(feature.Facing.Green, 250, 255);
        // Facings from -1 to 1 are stored as 0 to 255. The middle of the picture shows a level
        // surface facing (0, 1, 0), so green is near 255 and red near 127.
        Assert.InRange(feature.Facing.Red, 125, 130);
    }

    /// <summary>Reads the picture so far, and writes it back turned round.</summary>
    sealed class Negative(WorldRenderer renderer) : RenderPass(PassPoint.AfterSky)
    {
        /// <summary>
        /// Subtracts each colour from 1, so that applying it is easy to prove from two pictures.
        /// </summary>
        readonly Shader shader = new(renderer.GL, "Negative", Surfaces.ScreenVertex, Surfaces.Version + """
            in vec2 uv;
            uniform sampler2D picture;
            layout(location = 0) out vec4 result;
            void main() { result = vec4(1.0 - texture(picture, uv).rgb, 1); }
            """);

        public SKColor Facing { get; private set; }

        public void Collect(View view) => view.Add(this);

        /// <summary>
        /// The wish for normals has to be made here, ahead of Draw, which reads them.
        /// </summary>
        public override void Begin(View view) => view.NeedsNormals = true;

        public override unsafe void Draw(View view)
        {
            // Turns what has been drawn so far into textures that can be read. The view is bound
            // again afterwards, so that Fill draws into it.
            view.Film.Resolve(color: true, depth: true, normals: true);
            view.Bind();
            var gl = view.GL;
            gl.ActiveTexture(TextureUnit.Texture0 + Shader.FirstFreeUnit);
            gl.BindTexture(TextureTarget.Texture2D, view.Film.Normals);
            // Four bytes for each pixel of the view; GetTexImage writes the whole texture, so a
            // smaller array would be overrun.
            var pixels = new byte[view.Width * view.Height * 4];
            fixed (byte* start = pixels)
                gl.GetTexImage(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, start);
            // Rows times width plus column, times four bytes: for 480 x 270 this is (135 * 480 +
            // 240) * 4 = 260160.
            var middle = (view.Height / 2 * view.Width + view.Width / 2) * 4;
            Facing = new(pixels[middle], pixels[middle + 1], pixels[middle + 2]);

            // Replaces the normals on the same texture unit, the one the shader is then told to
            // read.
            gl.BindTexture(TextureTarget.Texture2D, view.Film.Color);
            shader.Use();
            shader.Set("picture", Shader.FirstFreeUnit);
            // The pass covers the whole screen and must not be held back by the depth of the
            // scene.
            gl.Disable(EnableCap.DepthTest);
            view.Renderer.Fill(shader);
        }

        public override void Dispose() => shader.Dispose();
    }

    [Fact]
    public void A_second_camera_draws_over_the_first_and_its_effects()
    {
        using var window = Open();
        using var feature = new Negative(window.Renderer) { Point = PassPoint.AfterPostProcessing };
        window.Renderer.Collecting += view =>
        {
            // Only the first camera gets the effect, so the picture of the second must keep its
            // true colours.
            if (view.Camera.Order == 0)
                view.Add(feature);
        };
        // Hidden below the ground, were it not for the second camera.
        Put(table, new(0, -5, 0), blue).Object.Layer = 9;
        var over = new SceneObject("Over").Add<Camera>();
        // Both cameras need the same pose, for At calculates with the main one alone.
        over.Transform.Position = Cameras.Main!.Transform.Position;
        over.Transform.Rotation = Cameras.Main.Transform.Rotation;
        (over.Order, over.Layers, over.Clear) = (1, 1u << 9, ClearMode.Depth);
        // The second camera clears only the depth: the first picture stays, but the ground in it
        // no longer hides the table.
        Frames(2);
        using var picture = window.TakePicture();
        // Turned round, the table would be yellow; blue means that it was drawn after the effect.
        Assert.True(IsBlue(At(picture, new(0, -4, 0))));
        var ground = At(picture, new(0, 0, 12));
        // The green meadow turned round has less green than red and blue, so the effect did reach
        // the first picture.
        Assert.True(ground.Green < ground.Red && ground.Green < ground.Blue);
    }

    [Fact]
    public unsafe void What_the_player_does_reaches_the_game()
    {
        using var window = Open();
        Frames(1);
        // The events wait in SDL's queue until Run fetches them for its frame.
        Push(SDL_EventType.SDL_EVENT_KEY_DOWN, happening =>
            happening->key = happening->key with { scancode = SDL_Scancode.SDL_SCANCODE_W, down = true });
        Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN,
            happening => happening->button = happening->button with { button = 1, down = true, x = 100, y = 20 });
        Push(SDL_EventType.SDL_EVENT_MOUSE_WHEEL, happening => happening->wheel = happening->wheel with { y = -2 });
        var (paused, seen) = (0, false);
        // Counts only the changes into pause, not those out of it.
        App.PauseChanged += isPaused => paused += isPaused ? 1 : 0;
        GameLoop.Draw += () =>
        {
            // Evaluated within Draw, because the game sees a key as newly down only for a frame.
            // SDL counts y from the top and the game from the bottom, so 20 becomes the height
            // less 20.
            seen = Input.WentDown(Key.W) && Input.PointerWentDown() && Input.Wheel == -2
                && Input.Pointer == new Vector2(100, window.Screen.Height - 20);
            // Asks the window to close, without which Run would not return.
            Push(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED, _ => { });
        };
        window.Run();
        Assert.True(seen);
        Assert.True(App.IsQuitting);
        Assert.Equal(1, paused);

        // SDL_Event is a union whose members all begin with the type, so it is set again in case
        // fill has overwritten it. SDL copies the event into its queue, so a local variable is
        // enough.
        static void Push(SDL_EventType type, Fill fill)
        {
            var happening = new SDL_Event { type = (uint)type };
            fill(&happening);
            happening.type = (uint)type;
            SDL3.SDL_PushEvent(&happening);
        }
    }

    /// <summary>
    /// Needed because a pointer type cannot be a type argument, which rules out Action.
    /// </summary>
    unsafe delegate void Fill(SDL_Event* happening);

    [Fact]
    public void The_window_runs_to_its_last_frame_saves_its_picture_and_says_good_bye()
    {
        var file = Path.Combine(DataFolder.Path, "window.png");
        var (frames, quits) = (0, 0);
        try
        {
            // The callback sets up the scene before the first frame is drawn; otherwise fewer than
            // five would be counted.
            GameWindow.Run(WindowOptions.Parse("--size", "320x200", "--frames", "5", "--picture", file), _ =>
            {
                new SceneObject("Camera").Add<Camera>();
                App.Quitting += () => quits++;
                GameLoop.Draw += () => frames++;
            });
        }
        catch (NoWindowException exception)
        {
            // Throws, so the checks below are not reached without a window.
            Assert.Skip(exception.Message);
        }
        Assert.Equal((5, 1), (frames, quits));
        // The file exists only after Run has returned; its size must be the one asked for in the
        // options.
        using var picture = SKBitmap.Decode(file);
        Assert.Equal((320, 200), (picture.Width, picture.Height));
        // Nothing but sky.
        Assert.True(picture.GetPixel(100, 100).Blue > 200);
    }
}
