/*
 * Steps through a fixed list of picture effects, one at a time. The constructor builds the list,
 * but its lambdas do no work until Show calls them. Show ends the running step before it begins
 * the next, and every step has to undo in End what it did in Begin, because many write to static
 * settings in DrawingSettings or to the clock of the scene. Volume steps add an object of their
 * own and destroy it again. Steps for trails and marks remember in lists what they touched.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Game.Core.PostProcessing;
using Game.Core.Rendering;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Content;

/// <summary>
/// For whoever works on the picture: the key F9 shows one effect after the other, whatever the computer can bear, and at last
/// none.
/// </summary>
sealed class EffectParade : SceneComponent
{
    /// <summary>Bit of the rendering layers that ice and restless outlines look for.</summary>
    const uint Marked = 32;

    /// <summary>What happens as it begins and as it ends.</summary>
    public sealed record Step(string Name, Action Begin, Action End);

    static readonly PostProcessFeatureData.TextureResources noise = new();

    /// <summary>
    /// Filled when a step begins and emptied when it ends. The camera may have moved by then, so a
    /// new search could miss some of them.
    /// </summary>
    readonly List<Renderer> marked = [];
    readonly List<AfterImageController> trails = [];
    /// <summary>
    /// Index into Steps, or -1 while none is shown.
    /// </summary>
    int current = -1;

    public IReadOnlyList<Step> Steps { get; }

    public EffectParade() => Steps =
    [
        At("Morning", DayTime.Morning), At("Evening", DayTime.Evening), At("Night", 0),
        Effect<ScreenSpaceOcclusion>("Horizon-based occlusion", occlusion => occlusion.intensity.Override(1.5f)),
        Effect<ScreenSpaceOcclusion>("Ground-truth occlusion", occlusion =>
        {
            occlusion.intensity.Override(1.5f);
            // The first occlusion step names no type and so shows the default one.
            occlusion.type.Override(ScreenSpaceOcclusion.AOType.GroundTruthBasedAmbientOcclusion);
        }),
        Effect<ScreenSpaceOcclusion>("Scalable obscurance", occlusion =>
        {
            occlusion.intensity.Override(1.5f);
            occlusion.type.Override(ScreenSpaceOcclusion.AOType.ScalableAmbientObscurance);
        }),
        Effect<ScreenSpaceOcclusion>("Occlusion alone", occlusion => occlusion.debugMode.Override(ScreenSpaceOcclusion.DebugMode.AOOnly)),
        Effect<FastBloom>("Bloom", bloom =>
        {
            bloom.threshold.Override(0.95f);
            bloom.intensity.Override(0.8f);
        }),
        Effect<ScreenSpaceCavity>("Cavity", _ => { }),
        Effect<ScreenSpaceOutline>("Outline", outline => outline.color.Override(new(0.25f, 0.15f, 0.2f, 1))),
        Effect<BlackWhiteFlash>("Black and white flash", flash => flash.noiseTex.Override(noise.blueNoiseTex)),
        Effect<CRTScreen>("Old monitor", _ => { }),
        Effect<EightColor>("Eight colours", colors => colors.enable.Override(true)), Effect<Moebius>("Comic", _ => { }),
        Curve(TonemappingMode.Neutral), Curve(TonemappingMode.ACES), Curve(TonemappingMode.ACES, TonemappingCurve.UnrealFilmic),
        Curve(TonemappingMode.ACES, TonemappingCurve.UnrealApprox), Curve(TonemappingMode.GT),
        new("After-images", LeaveTrails, EndTrails), new("Ice", () => Mark(ice: true), Unmark),
        new("Restless outline", () => Mark(ice: false), Unmark),
        Pyramid("Depth pyramid", () => (DrawingSettings.Pyramids.EnableDepthPyramid, DrawingSettings.Pyramids.ShownLevel) = (true, 4)),
        Pyramid("Pyramid blur", () => DrawingSettings.Pyramids.BlurRadius = 2),
    ];

    protected override void OnFrame()
    {
        // From -1 the key leads to step 0. After the last index, current + 1 equals the count and
        // the key leads back to -1, so one press in each round shows nothing.
        if (AppConfig.S.appMode == APP_MODE.DebugMode && Input.WentDown(Key.F9))
            Show(current + 1 < Steps.Count ? current + 1 : -1);
    }

    /// <summary>
    /// Ends the running step, whose changes to static settings would otherwise outlast this
    /// component.
    /// </summary>
    protected override void OnDisabled() => Show(-1);

    /// <param name="step">None: -1.</param>
    public void Show(int step)
    {
        if (current == step)
            return;
        // Has to come before Begin, since neighbours share state: if the outline began before the
        // ice ended, Unmark would clear the outline's flag and marks as well.
        if (current >= 0)
            Steps[current].End();
        // Set before Begin, so that a step which fails halfway is still ended by the next call.
        current = step;
        // Null rather than false after the last step: it withdraws the demand instead of
        // forbidding the features.
        RenderSettings.World.ShowsFeatures = step >= 0 ? true : null;
        if (step < 0)
            return;
        Steps[step].Begin();
        FloatMessage.S.ShowMsg(Steps[step].Name);
    }

    /// <summary>An effect that a volume of its own sets, above all others.</summary>
    Step Effect<T>(string name, Action<T> set) where T : VolumeSetting, new()
    {
        // Every call of Effect has its own variable, which Begin and End of that one step share.
        Volume? volume = null;
        return new(name, () =>
        {
            // Made anew each time the step begins, so nothing is left over from the last round.
            var setting = new T();
            set(setting);
            volume = (Volume)Object.Add(new Volume { priority = 100, profile = [setting] });
        }, () => volume?.Destroy());
    }

    /// <summary>
    /// Without a curve the name would end in a blank, which Trim removes: "Tone curve Neutral", but
    /// "Tone curve ACES UnrealFilmic".
    /// </summary>
    Step Curve(TonemappingMode mode, TonemappingCurve? curve = null) => Effect<Tonemapping>($"Tone curve {mode} {curve}".Trim(), tones =>
    {
        tones.mode.Override(mode);
        tones.unreal.Override(curve != null);
        // Without a curve this is only a filler, as unreal is then false.
        tones.curve.Override(curve ?? default);
    });

    static Step At(string name, float hour)
    {
        var (time, before) = (default(TODSystem), 0f);
        return new(name, () =>
        {
            // Looked up when the step begins, not when the list is built, so it is found in the
            // scenes of that moment.
            time = Scenes.FindComponents<TODSystem>().FirstOrDefault();
            before = time?.timeline ?? 0;
            Set(hour, false);
        }, () => Set(before, true));

        void Set(float to, bool flies)
        {
            // Covers a scene without a clock as well as a clock that vanished during the step. The
            // step then changes nothing.
            if (!time.Exists())
                return;
            (time.timeline, time.timeFly) = (to, flies);
            time.UpdateAll();
        }
    }

    /// <summary>
    /// End resets all four fields, whichever of them begin has set. Otherwise the blur step would
    /// still show level 4 of the depth pyramid before it. A step that sets another field needs its
    /// reset here too.
    /// </summary>
    static Step Pyramid(string name, Action begin) => new(name, () =>
    {
        begin();
        DrawingSettings.Pyramids.IsActive = true;
    }, () => (DrawingSettings.Pyramids.IsActive, DrawingSettings.Pyramids.EnableDepthPyramid, DrawingSettings.Pyramids.ShownLevel,
        DrawingSettings.Pyramids.BlurRadius) = (false, false, -1, 0));

    /// <summary>What stands around the place that the camera looks at.</summary>
    static IEnumerable<Renderer> Around(float reach) => Cameras.Main is not { } camera ? []
        : Renderer.All.Where(renderer => renderer is FigureRenderer or MeshRenderer && renderer.Reach is var (middle, radius)
            && radius < 5 && Vector3.Distance(middle, camera.Focus.Place) < reach + radius).ToArray();

    /// <summary>For as long as one may want to walk about.</summary>
    void LeaveTrails()
    {
        DrawingSettings.Pipeline.megaEffectSettings.EnableAfterImage = true;
        foreach (var renderer in Around(1))
            if (renderer is FigureRenderer figure)
            {
                // Around returns a finished array, so adding components cannot disturb this loop.
                trails.Add(figure.Object.Add<AfterImageController>());
                trails[^1].Duration = 600;
                trails[^1].Play();
            }
    }

    void EndTrails()
    {
        DrawingSettings.Pipeline.megaEffectSettings.EnableAfterImage = false;
        // A figure may have gone during the step and taken its trail with it.
        foreach (var trail in trails)
            if (trail.Exists())
                trail.Destroy();
        trails.Clear();
    }

    void Mark(bool ice)
    {
        var effects = DrawingSettings.Pipeline.megaEffectSettings;
        (effects.EnableIce, effects.EnableOutlineDistort) = (ice, !ice);
        // Filled only if empty, and left in place when the step ends.
        effects.OutlineDistortTexture ??= noise.blueNoiseTex;
        // Around counts from the edge of a thing: with a reach of 5, one of radius 2 is taken up
        // to 7 away. A radius of 5 or more is left out altogether.
        marked.AddRange(Around(5).Where(renderer => renderer.SharedMaterial == Material.Paint));
        foreach (var renderer in marked)
            renderer.RenderingLayers |= Marked;
    }

    void Unmark()
    {
        var effects = DrawingSettings.Pipeline.megaEffectSettings;
        (effects.EnableIce, effects.EnableOutlineDistort) = (false, false);
        // Takes away only the one bit: layers 1 became 33 in Mark and are 1 again here.
        foreach (var renderer in marked)
            renderer.RenderingLayers &= ~Marked;
        marked.Clear();
    }
}
