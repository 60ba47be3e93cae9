/*
 * Gathers the shader descriptions that the effect classes hold in static fields into one lookup by
 * name.
 */
using System.Collections.Generic;
using System.Linq;
using Game.Core.PostProcessing;
using Game.Core.Rendering;

namespace Quillmar.Engine.Desktop;

/// <summary>The shaders of all full-screen effects, by the names that materials give.</summary>
static class EffectShaders
{
    /// <summary>
    /// Names must be unique, since ToDictionary throws on a duplicate and the class then fails to
    /// initialise. A new effect is found here only once it is listed.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, EffectShader> All = new[]
    {
        ScreenSpaceOcclusionRenderer.Effect, FastBloomRenderer.Effect, FastBloomRenderer.Gauss, ScreenSpaceCavityRenderer.Effect,
        ScreenSpaceOutlineRenderer.Effect,
        BlackWhiteFlashRenderer.Effect, CRTScreenRenderer.Effect, EightColorRenderer.Effect, MoebiusRenderer.Effect, UberPostProcess.Effect,
        PyramidDepthGenerator.Effect, PyramidBlur.Effect, PyramidFeatureRenderer.Effect, OutlineDistortEffectPass.Effect,
    }.ToDictionary(shader => shader.Name);
}
