/*
 * Draws the picture as if on a curved tube: bent outwards, split into red, green and blue, crossed
 * by lines and darker towards the edges. Setup fetches the material, and Render copies the
 * settings into it before a single draw. The shader bends the coordinate first, and the later
 * steps work with the bent one, so lines and vignette follow the curve.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

[PostProcess("CRTScreen", PostProcessInjectionPoint.AfterRenderingPostProcessing)]
public sealed class CRTScreenRenderer : PostProcessVolumeRenderer<CRTScreen>
{
    /// <summary>
    /// With a curvature of 1 the corner moves from 1 to 1.035 and turns black, while the middle of
    /// an edge stays where it is. Lines fade in between two and three texels per line: 800 texels
    /// for a resolution of 320 give half strength.
    /// </summary>
    public static readonly EffectShader Effect = new("CRTScreen", """
        uniform vec4 _Curvature, _Resolution, _PexelScanlineBrightness, _VignetteParam;
        uniform float _RGBSplitOffset;

        """,
    [
        """
        void main()
        {
            vec2 off = uv * 2.0 - 1.0;
            vec2 at = (off + off * off.yx * off.yx * _Curvature.xy * 0.07) * 0.5 + 0.5;
            if (at != clamp(at, 0.0, 1.0)) { result = vec4(0, 0, 0, 1); return; }
            vec2 split = vec2(_RGBSplitOffset, 0);
            vec3 color = vec3(texture(picture, at + split).r, texture(picture, at).g, texture(picture, at - split).b);
            // A small window has no room for all the lines, and would show a pattern of its own instead.
            vec2 wave = sin(at * _Resolution.xy * 3.1415927),
                room = clamp(vec2(textureSize(picture, 0)) / _Resolution.xy - 2.0, 0.0, 1.0), shine = mix(vec2(0.6), wave * wave, room);
            color *= _PexelScanlineBrightness.x + _PexelScanlineBrightness.y * shine.x;
            color *= _PexelScanlineBrightness.z + _PexelScanlineBrightness.w * shine.y;
            // The lines take more than half of the light.
            color *= 2.3 * pow(clamp(_VignetteParam.y * at.x * at.y * (1.0 - at.x) * (1.0 - at.y), 0.0, 1.0), _VignetteParam.x);
            result = vec4(color, 1);
        }
        """,
    ]);

    Material m_Material = null!;

    public override void Setup() => m_Material = GetMaterial(postProcessFeatureData.shaders.CRTScreenPS);

    public override void Render(View view, IDrawn source, IDrawn? destination)
    {
        m_Material.Set("_Curvature", new Vector4(settings.Curvature.value, 0, 0))
            .Set("_Resolution", new Vector4(settings.Resolution.value, 0, 0));
        // The first two components are base and swing of the wave along x, the last two those
        // along y.
        m_Material.Set("_PexelScanlineBrightness", settings.PexelScanlineBrightness.value)
            .Set("_RGBSplitOffset", settings.RGBSplitOffset.value);
        // The exponent comes first, then the factor. The product of the four distances is 1/16 at
        // the centre, so a factor of 16 just reaches full light there.
        m_Material.Set("_VignetteParam", new Vector4(settings.VignetteIntensity.value, settings.VignetteBrightness.value, 0, 0));
        Painter.Blit(source.Texture, destination!, m_Material, 0);
    }
}
