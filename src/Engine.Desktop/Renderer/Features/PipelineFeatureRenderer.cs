/*
 * Adds up to four passes to a camera's view, each built the first time its switch is found on and
 * then reused. AddRenderPasses reads the switches anew on each call, so a pass that is switched
 * off keeps its resources until Dispose. The checks run in a fixed order, which is also the order
 * in which the passes reach the view.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.Rendering;

/// <summary>Makes each pass when its switch is first found on.</summary>
sealed class PipelineFeatureRenderer(WorldRenderer renderer, PipelineRendererFeature feature) : FeatureRenderer
{
    VirtualLightPass? m_VirtualLightPass;
    AfterImageEffectPass? m_AfterImagePass;
    IceEffectPass? m_IcePass;
    OutlineDistortEffectPass? m_OutlineDistortPass;

    public override void AddRenderPasses(View view)
    {
        var effects = feature.megaEffectSettings;
        // By day there is nothing to see of lamps.
        if (feature.settings.EnableVirtualLight && Daylight.Current.Dusk > 0)
            view.Add(m_VirtualLightPass ??= new(renderer.GL, feature.settings));
        if (effects.EnableAfterImage)
            view.Add(m_AfterImagePass ??= new(effects));
        if (effects.EnableIce)
        {
            view.Add(m_IcePass ??= new(renderer.GL, effects));
            // Copied on each call and not only when the pass is made, so a changed mask takes
            // effect without building the pass again.
            IceEffect.S.renderingLayerMask = effects.IceRenderingLayerMask;
        }
        if (effects.EnableOutlineDistort)
        {
            view.Add(m_OutlineDistortPass ??= new(renderer, effects, feature.pipelineData.shaders));
            OutlineDistortEffect.S.renderingLayerMask = effects.OutlineDistortRenderingLayerMask;
        }
    }

    public override void Dispose()
    {
        m_VirtualLightPass?.Dispose();
        m_IcePass?.Dispose();
        m_OutlineDistortPass?.Dispose();
    }
}
