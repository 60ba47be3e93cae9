/*
 * Holds the render features of the world as shared static objects and hands them to
 * RenderSettings.World in Apply. EffectParade switches fields of Pipeline and Pyramids while the
 * game runs, so a change made there holds for the whole world until it is undone. Post effects
 * need two things: their renderer listed by name here, and a volume that sets them, such as the
 * one PutVolume adds to a scene.
 */
using Game.Core.PostProcessing;
using Game.Core.Rendering;

namespace Quillmar.Content;

/// <summary>What is drawn besides the world itself: lamps, and post effects wherever a volume sets them.</summary>
static class DrawingSettings
{
    /// <summary>
    /// Renderers are named by strings, so the compiler does not notice when one of these classes is
    /// renamed or moved to another namespace.
    /// </summary>
    const string Effects = "Game.Core.PostProcessing.";

    public static readonly PipelineRendererFeature Pipeline = new()
    {
        Name = "Pipeline",
        settings = { EnableVirtualLight = true, VirtualLightRenderRange = 110, VirtualLightRTSize = RTSize.x512 },
        megaEffectSettings =
        {
            AfterImageMaterial = new("AfterImage"), DistortColor = new(1, 0.85f, 0.3f, 1),
            IceMaterial = new Material("Ice").Set("_IceColor", new Vector4(0.55f, 0.82f, 1, 0.45f)),
        },
    };

    /// <summary>Only while somebody looks at them.</summary>
    public static readonly PyramidFeature Pyramids = new() { Name = "Pyramids", IsActive = false };

    static readonly PostProcessFeature effects = new()
    {
        Name = "HDRPostProcess",
        m_Settings =
        {
            m_PostProcessFeatureData = new(),
            m_RenderersBeforeRenderingGBuffer = [Effects + "GlobalRenderSettingsRenderer"],
            m_RenderersBeforeRenderingDeferredLights = [Effects + "ScreenSpaceOcclusionRenderer"],
            m_RenderersAfterRenderingSkybox = [Effects + "ScreenSpaceCavityRenderer", Effects + "ScreenSpaceOutlineRenderer"],
            // Alone, since it leaves the picture to a later pass.
            m_RenderersBeforeRenderingPostProcessing = [Effects + "FastBloomRenderer"],
            m_RenderersAfterRenderingPostProcessing =
            [
                Effects + "MoebiusRenderer", Effects + "EightColorRenderer", Effects + "CRTScreenRenderer",
                Effects + "BlackWhiteFlashRenderer",
            ],
        },
    };

    /// <summary>To be called at every start.</summary>
    public static void Apply()
    {
        // The list outlives a single start: a second call finds three features and adds nothing,
        // where otherwise each would be in it twice.
        if (RenderSettings.World.Features.Count == 0)
            RenderSettings.World.Features.AddRange([Pipeline, effects, Pyramids]);
    }

    /// <summary>Soft shade in corners and under things.</summary>
    public static void PutVolume(SceneObject scene) => scene.Add<Volume>().profile = [Occlusion()];

    static ScreenSpaceOcclusion Occlusion()
    {
        // Each value goes through Override, and whatever is not named here keeps the default of
        // the setting.
        var occlusion = new ScreenSpaceOcclusion();
        occlusion.intensity.Override(0.9f);
        occlusion.directLightingStrength.Override(0.5f);
        occlusion.resolution.Override(ScreenSpaceOcclusion.Resolution.Quarter);
        occlusion.reconstructNormal.Override(ScreenSpaceOcclusion.ReconstructNormal.Medium);
        occlusion.bias.Override(0.25f);
        return occlusion;
    }
}
