/*
 * Draws a small scene in a real game window and compares pictures from before, during and after an
 * effect. Open makes the window, the camera, a meadow with a box and a feature that lists the
 * effects by type name; a Volume from Set then switches one on. Look plays a frame, checks OpenGL
 * for errors and takes the picture, which Difference judges as a whole and At at one place. The
 * scene is reached through static state, so Open comes first in each test.
 */
using System;
using System.Linq;
using Game.Core.PostProcessing;
using Game.Core.Rendering;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Quillmar.Tests;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Quillmar.Desktop.Tests;

/// <summary>A box on a meadow, with the features that a test switches on.</summary>
public sealed class FeatureTests : GameTest
{
    /// <summary>
    /// The settings name renderers by their full type names, and this is the part that the game's
    /// own effects share.
    /// </summary>
    static readonly string effects = typeof(FastBloomRenderer).Namespace + ".";

    /// <summary>
    /// The scene is the same for each test, so two pictures differ only by what the test itself has
    /// changed. The caller owns the window and disposes it.
    /// </summary>
    static GameWindow Open(PostProcessFeatureData? data = null)
    {
        GameWindow window;
        try
        {
            window = new(new() { Size = (320, 180), IsSteady = true, Quality = new(4, 1024) });
        }
        catch (NoWindowException exception)
        {
            // Skip leaves by an exception of its own. The throw after it is for the compiler,
            // which otherwise takes the window for unassigned below.
            Assert.Skip(exception.Message);
            throw;
        }
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new(10, 11, -6);
        camera.Transform.LookAt(default);
        // The box mesh reaches half a unit each way, so the meadow's upper side lies at height 0
        // and the box stands on it from 0 to 2. The box comes last, and a test finds it as the
        // last renderer.
        Put(new(30, 1, 30), new(0, -0.5f, 0), new(0.4f, 0.65f, 0.3f, 1));
        Put(new(2, 2, 2), new(0, 1, 0), new(0.9f, 0.4f, 0.2f, 1));
        var feature = new PostProcessFeature { Name = "Effects" };
        feature.m_Settings.m_PostProcessFeatureData = data ?? new();
        feature.m_Settings.m_RenderersBeforeRenderingDeferredLights.Add(effects + "ScreenSpaceOcclusionRenderer");
        feature.m_Settings.m_RenderersAfterRenderingSkybox.AddRange([effects + "ScreenSpaceCavityRenderer",
            effects + "ScreenSpaceOutlineRenderer"]);
        feature.m_Settings.m_RenderersBeforeRenderingPostProcessing.Add(effects + "FastBloomRenderer");
        // The two renderers of this class are listed for every test and do nothing until a volume
        // holds their setting. "Nobody" is no type at all, so each test also runs with a name that
        // leads nowhere.
        feature.m_Settings.m_RenderersAfterRenderingPostProcessing.AddRange([effects + "MoebiusRenderer", effects + "EightColorRenderer",
            typeof(FaultyRenderer).FullName!, typeof(SecretRenderer).FullName!, "Nobody",
            effects + "CRTScreenRenderer", effects + "BlackWhiteFlashRenderer"]);
        RenderSettings.World.Features.Add(feature);
        return window;
    }

    static void Put(Vector3 size, Vector3 place, Vector4 color)
    {
        var thing = new SceneObject("Thing");
        (thing.Transform.Position, thing.Transform.LocalScale) = (place, size);
        thing.Add(new MeshRenderer { Mesh = Box(), Tint = color });
    }

    /// <summary>
    /// A cube of one unit around the origin. The sides share no corners, because each corner
    /// carries the facing of its side: 6 * 4 vertices and 6 * 6 indices.
    /// </summary>
    static Mesh Box()
    {
        var (vertices, indices, triangles) = (new Vertex[24], new ushort[36], new[] { 0, 1, 2, 2, 1, 3 });
        for (var side = 0; side < 6; side++)
        {
            // Even sides face the negative end of their axis (-1), odd ones the positive end (+1).
            var sign = side % 2 * 2 - 1;
            // Moves the axes round in a circle, so that z becomes x for sides 0 and 1, y for 2 and
            // 3, and stays z for 4 and 5. Such a turn mirrors nothing, so the triangles keep their
            // direction.
            Vector3 Turn(float x, float y, float z) => (side / 2) switch { 0 => new(z, x, y), 1 => new(y, z, x), _ => new(x, y, z) };
            // For a negative side both x and z change sign, which is half a turn about y and no
            // mirroring. Corner 1 lies at (0.5, -0.5, 0.5) on side 5 and at (-0.5, -0.5, -0.5) on
            // side 4.
            for (var corner = 0; corner < 4; corner++)
                vertices[side * 4 + corner] =
                    new(Turn((corner % 2 - 0.5f) * sign, corner / 2 - 0.5f, 0.5f * sign), Vertex.PackFacing(Turn(0, 0, sign), 0), 0);
            // Side 2 begins at vertex 8 and so gets 8, 9, 10 and 10, 9, 11.
            for (var i = 0; i < 6; i++)
                indices[side * 6 + i] = (ushort)(side * 4 + triangles[i]);
        }
        return new(vertices, indices);
    }

    /// <summary>
    /// Puts one setting into the scene in a volume of its own. Without an action the setting keeps
    /// its defaults. The volume is returned so that a test can switch it off again.
    /// </summary>
    static Volume Set<T>(Action<T>? set = null) where T : VolumeSetting, new()
    {
        var setting = new T();
        set?.Invoke(setting);
        return (Volume)new SceneObject("Volume").Add(new Volume { profile = [setting] });
    }

    /// <summary>
    /// Plays one frame and takes its picture, which the caller disposes. OpenGL keeps an error
    /// until somebody asks, so a fault in any call since the last question fails the test here.
    /// </summary>
    static SKBitmap Look(GameWindow window)
    {
        Frames(1);
        Assert.Equal(GLEnum.NoError, window.GL.GetError());
        return window.TakePicture();
    }

    /// <summary>
    /// Screen points count from the lower edge, rows of the picture from the upper one: in a
    /// picture 180 high, a point at height 30 is in row 149.
    /// </summary>
    static SKColor At(SKBitmap picture, Vector3 place)
    {
        var point = Cameras.Main!.ToScreen(place);
        return picture.GetPixel((int)point.X, picture.Height - 1 - (int)point.Y);
    }

    /// <summary>Of all colours on average, in hundredths.</summary>
    static int Difference(SKBitmap one, SKBitmap other)
    {
        // The sum is a long because a hundredfold of it can pass the range of an int: 230,400
        // bytes that differ by 255 give 5,875,200,000. With as many bytes, a sum of 9,216 comes
        // out as 4, and anything below 2,304 as 0.
        var (difference, first, second) = (0L, one.Bytes, other.Bytes);
        for (var i = 0; i < first.Length; i++)
            difference += Math.Abs(first[i] - second[i]);
        return (int)(difference * 100 / first.Length);
    }

    static Volume Shade(ScreenSpaceOcclusion.AOType type, ScreenSpaceOcclusion.ReconstructNormal normals)
    {
        return Set<ScreenSpaceOcclusion>(occlusion =>
        {
            occlusion.intensity.Override(4);
            occlusion.type.Override(type);
            occlusion.reconstructNormal.Override(normals);
        });
    }

    static Volume Curve(TonemappingMode mode, bool isFilm) => Set<Tonemapping>(tones =>
    {
        tones.mode.Override(mode);
        tones.unreal.Override(isFilm);
    });

    /// <summary>
    /// The rows hold functions instead of volumes, because a volume belongs to the scene and can be
    /// made only after the test has opened it. The name serves the messages of failed tests.
    /// </summary>
    public static TheoryData<string, Func<Volume>> Looks => new()
    {
        { "horizons", () => Shade(ScreenSpaceOcclusion.AOType.HorizonBasedAmbientOcclusion, ScreenSpaceOcclusion.ReconstructNormal.High) },
        { "arcs", () => Shade(ScreenSpaceOcclusion.AOType.GroundTruthBasedAmbientOcclusion, ScreenSpaceOcclusion.ReconstructNormal.Low) },
        { "obscurance",
            () => Shade(ScreenSpaceOcclusion.AOType.ScalableAmbientObscurance, ScreenSpaceOcclusion.ReconstructNormal.Disabled) },
        { "bloom", () => Set<FastBloom>(bloom => { bloom.threshold.Override(0.3f); bloom.intensity.Override(2); }) },
        { "cavity", () => Set<ScreenSpaceCavity>() },
        { "outline", () => Set<ScreenSpaceOutline>() },
        { "flash", () => Set<BlackWhiteFlash>() },
        { "monitor", () => Set<CRTScreen>() },
        { "eight colours", () => Set<EightColor>(colors => colors.enable.Override(true)) },
        { "comic", () => Set<Moebius>() },
        { "neutral curve", () => Curve(TonemappingMode.Neutral, false) },
        { "film curve", () => Curve(TonemappingMode.ACES, true) },
        { "racing curve", () => Curve(TonemappingMode.GT, false) },
    };

    /// <summary>
    /// The rows contain functions, which a test runner cannot write down and read back, so they are
    /// listed when the test runs and not at discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(Looks), DisableDiscoveryEnumeration = true)]
    public void Each_effect_changes_the_picture_and_leaves_nothing_behind(string name, Func<Volume> set)
    {
        using var window = Open();
        using var plain = Look(window);
        var volume = set();
        using var changed = Look(window);
        Assert.True(Difference(plain, changed) > 3, $"{name} cannot be seen");
        using var again = Look(window);
        // The same effect in two frames running may differ by less than half of what it changed in
        // the first place: if it changed the picture by 40, the second frame may be up to 19 away
        // from the first.
        Assert.True(Difference(changed, again) < Difference(plain, changed) / 2, $"{name} is not steady");
        // With the volume off, the picture has to be as before, so no state or target of the
        // effect may linger.
        volume.IsEnabled = false;
        using var after = Look(window);
        Assert.Equal(0, Difference(plain, after));
    }

    /// <summary>
    /// Flat ground has nothing that could shade it. Shade in this picture would come from wrong
    /// normals or from samples beyond the edges, so both ways of finding normals are tried.
    /// </summary>
    [Theory]
    [InlineData(ScreenSpaceOcclusion.ReconstructNormal.Low)]
    [InlineData(ScreenSpaceOcclusion.ReconstructNormal.High)]
    public void An_open_meadow_gets_no_shade_up_to_the_edges_of_the_picture(ScreenSpaceOcclusion.ReconstructNormal normals)
    {
        using var window = Open();
        // Moves the view to the side of the box and half down onto the bare meadow.
        Cameras.Main!.Transform.Position = new(9, 5, 0);
        Cameras.Main.Transform.LookAt(new(9, 0, 5));
        using var plain = Look(window);
        Shade(ScreenSpaceOcclusion.AOType.HorizonBasedAmbientOcclusion, normals);
        using var shaded = Look(window);
        Assert.Equal(0, Difference(plain, shaded));
    }

    [Fact]
    public void All_effects_follow_the_size_of_the_picture()
    {
        using var window = Open();
        using var plain = Look(window);
        // Each effect is drawn at both qualities and switched off at the lower one before the old
        // quality returns. The pictures between are thrown away; what counts about them is the
        // error check in Look.
        foreach (var (_, set) in Looks.Select(row => row.Data))
        {
            var volume = set();
            Look(window).Dispose();
            window.Renderer.Quality = new(4, 1024, 0.5f);
            Look(window).Dispose();
            volume.IsEnabled = false;
            Look(window).Dispose();
            window.Renderer.Quality = new(4, 1024);
        }
        using var after = Look(window);
        Assert.Equal(0, Difference(plain, after));
    }

    /// <summary>
    /// Makes the feature with the settings that the action changes, for effects that touch only
    /// marked renderers.
    /// </summary>
    static PipelineRendererFeature OnMarked(Action<PipelineRendererFeature.MegaEffectSettings> set)
    {
        var feature = new PipelineRendererFeature();
        set(feature.megaEffectSettings);
        return feature;
    }

    /// <summary>
    /// Functions again, so that each feature and its material are made after the window has been
    /// opened.
    /// </summary>
    public static TheoryData<string, Func<RenderFeature>> Features => new()
    {
        { "ice", () => OnMarked(effects => (effects.EnableIce, effects.IceMaterial) = (true, new("Ice"))) },
        { "restless outline", () => OnMarked(effects => (effects.EnableOutlineDistort, effects.ScreenOutlineWidth) = (true, 3)) },
        { "depth pyramid", () => new PyramidFeature { EnableDepthPyramid = true, ShownLevel = 3 } },
        { "pyramid blur", () => new PyramidFeature { BlurRadius = 3 } },
    };

    [Theory]
    [MemberData(nameof(Features), DisableDiscoveryEnumeration = true)]
    public void Each_feature_changes_the_picture_or_only_what_is_marked(string name, Func<RenderFeature> make)
    {
        using var window = Open();
        var meadow = new Vector3(2, 0, 5);
        // The last renderer is the box from Open. It is marked before the first picture, so the
        // mark itself cannot count as a change.
        Renderer.All[^1].RenderingLayers |= 32;
        using var plain = Look(window);
        var feature = make();
        RenderSettings.World.Features.Add(feature);
        using var changed = Look(window);
        Assert.True(Difference(plain, changed) > 3, $"{name} cannot be seen");
        // The effects for marked things must leave the unmarked meadow alone, while the pyramid
        // features work on the whole picture and are not held to that.
        if (feature is PipelineRendererFeature)
            Assert.Equal(At(plain, meadow), At(changed, meadow));
        feature.IsActive = false;
        using var after = Look(window);
        Assert.Equal(0, Difference(plain, after));
    }

    [PostProcess("Faulty", PostProcessInjectionPoint.AfterRenderingPostProcessing)]
    sealed class FaultyRenderer : PostProcessVolumeRenderer<Faulty>
    {
        public override void Render(View view, IDrawn source, IDrawn? destination)
        {
            // Leaves a changed state behind on purpose before it throws. If the colour mask stayed
            // off, what is drawn after it would be missing from the picture.
            view.GL.ColorMask(false, false, false, false);
            throw new InvalidOperationException("It broke");
        }
    }

    sealed class Faulty : VolumeSetting
    {
        /// <summary>
        /// Nothing needs to be overridden: a volume that holds the setting is enough to run
        /// FaultyRenderer.
        /// </summary>
        public override bool IsActive() => true;
    }

    /// <summary>
    /// Runs once with the faulty effect alone and once with another effect in the same stage, whose
    /// result must survive the fault.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_effect_that_breaks_is_switched_off_and_the_others_go_on(bool withOther)
    {
        using var window = Open();
        if (withOther)
            Set<EightColor>(colors => colors.enable.Override(true));
        using var before = Look(window);
        Set<Faulty>();
        using var broken = Look(window);
        ExpectLog("FaultyRenderer is switched off");
        using var after = Look(window);
        // Both the frame in which the effect breaks and the one after it must look as if the
        // effect had not been there.
        Assert.Equal((0, 0), (Difference(before, broken), Difference(before, after)));
    }

    [PostProcess("Secret", PostProcessInjectionPoint.AfterRenderingPostProcessing)]
    sealed class SecretRenderer : PostProcessVolumeRenderer<Secret>
    {
        /// <summary>
        /// The feature makes the renderer from its type name, so the test has no reference to it
        /// and reads these static fields instead. They outlive a test, which therefore sets Draws
        /// to zero first.
        /// </summary>
        public static SecretRenderer? Last;
        public static int Draws;

        public override bool visibleInSceneView => false;
        /// <summary>
        /// Render writes nothing to its destination, so the chain of pictures must not go through
        /// this renderer.
        /// </summary>
        public override bool renderToCamera => false;

        public override void Render(View view, IDrawn source, IDrawn? destination)
        {
            (Last, Draws) = (this, Draws + 1);
            // Gives the sampler a time it cannot miss: the test asks for more than one
            // millisecond.
            System.Threading.Thread.Sleep(2);
        }
    }

    sealed class Secret : VolumeSetting
    {
        public override bool IsActive() => true;
    }

    [Fact]
    public void An_effect_is_measured_and_may_stay_out_of_the_makers_sight()
    {
        using var window = Open();
        Set<Secret>();
        SecretRenderer.Draws = 0;
        // The same volume and camera are drawn twice. As a scene view the camera must leave the
        // effect out, and as an ordinary one it must run it exactly once.
        Cameras.Main!.IsSceneView = true;
        Look(window).Dispose();
        Assert.Equal(0, SecretRenderer.Draws);
        Cameras.Main.IsSceneView = false;
        Look(window).Dispose();
        Assert.Equal(1, SecretRenderer.Draws);
        var sampler = SecretRenderer.Last!.profilingSampler;
        Assert.Equal("Secret", sampler.Name);
        Assert.True(sampler.Elapsed.TotalMilliseconds > 1);
    }

    [Fact]
    public void An_effect_without_its_shader_is_switched_off()
    {
        // Two ways of having no shader: a null entry and a name that belongs to none.
        using var window = Open(new() { shaders = { screenSpaceOcclusionPS = null, EightColorPS = "Unknown" } });
        using var before = Look(window);
        Set<ScreenSpaceOcclusion>(occlusion => occlusion.intensity.Override(4));
        Set<EightColor>(colors => colors.enable.Override(true));
        using var after = Look(window);
        ExpectLog("Missing shader");
        using var later = Look(window);
        // Neither effect may change the picture, in the frame that finds the shader missing or in
        // the next one.
        Assert.Equal((0, 0), (Difference(before, after), Difference(before, later)));
    }

    [Fact]
    public void Lamps_warm_the_ground_at_night_and_cost_nothing_by_day()
    {
        using var window = Open();
        RenderSettings.World.Features.Add(new PipelineRendererFeature { settings =
            { EnableVirtualLight = true, VirtualLightRenderRange = 60, VirtualLightRTSize = RTSize.x256 } });
        // Two places on the meadow, one under the lamp and one well away from it.
        var (lit, dark) = (new Vector3(3, 0, -1), new Vector3(-3, 0, 4));
        using var plain = Look(window);
        var calls = window.Renderer.DrawCalls;
        var lamp = new SceneObject("Lamp");
        (lamp.Transform.Position, lamp.Transform.LocalScale) = (lit, new(2));
        var pool =
            (MeshRenderer)lamp.Add(new MeshRenderer { Mesh = VirtualLight.Pool, SharedMaterial = VirtualLight.Glow, CastsShadow = false });
        // The virtual light is given the renderer of its own pool, which lies on the same object.
        // The pool has to be added first.
        lamp.Add(new VirtualLight { m_MeshRenderer = pool, Color = new(1, 0.6f, 0.3f) });
        using var day = Look(window);
        // By day the lamp may neither change the picture nor add a single draw call, although its
        // pool is a renderer in the scene.
        Assert.Equal((0, calls), (Difference(plain, day), window.Renderer.DrawCalls));

        Daylight.Current = Daylight.Night;
        using var night = Look(window);
        Assert.True(At(night, lit).Red > At(night, dark).Red + 30);
        // The same night without the lamp tells its light from other differences between the two
        // places: the dark place must stay exactly as it was, and the lit one must lose more than
        // 30 steps of red.
        lamp.SetActive(false);
        using var without = Look(window);
        Assert.Equal(At(without, dark), At(night, dark));
        Assert.True(At(night, lit).Red > At(without, lit).Red + 30);
    }
}
