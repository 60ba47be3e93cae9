/*
 * Turns the picture into pure black and white, with a radial blur and optional noise rays around a
 * chosen centre. Setup fetches the material once. Render then packs the settings into the three
 * vectors the shader unpacks by position, and draws from source to destination. The order of
 * components there and in the shader must therefore stay the same.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

[PostProcess("BlackWhiteFlash", PostProcessInjectionPoint.AfterRenderingPostProcessing)]
public sealed class BlackWhiteFlashRenderer : PostProcessVolumeRenderer<BlackWhiteFlash>
{
    public static readonly EffectShader Effect = new("BlackWhiteFlash", """
        uniform vec4 _Param0, _Param1, _Param2;
        uniform sampler2D _NoiseTex;
        uniform float _HasNoise;

        """,
    [
        """
        void main()
        {
            vec2 away = uv - _Param0.yz;
            float sum = 0.0, count = max(_Param2.z, 1.0);
            for (int i = 0; i < int(count); i++) sum += brightness(texture(picture, uv - away * _Param0.w * float(i)).rgb);
            float grey = (pow(sum / count, 1.5) - 0.5) * _Param2.y + 0.5;
            // Rays run outwards from the middle.
            vec2 ray = vec2(atan(away.y, away.x) / 6.2831853, length(away)) * _Param1.xy + _Param1.zw * time;
            if (_HasNoise > 0.0) grey += (texture(_NoiseTex, ray).r - 0.5) * length(away) * 0.6;
            grey = step(_Param0.x, grey * _Param2.x);
            result = vec4(vec3(_Param2.w > 0.5 ? 1.0 - grey : grey), 1);
        }
        """,
    ]);

    Material m_Material = null!;

    public override void Setup() => m_Material = GetMaterial(postProcessFeatureData.shaders.BlackWhiteFlashPS);

    public override void Render(View view, IDrawn source, IDrawn? destination)
    {
        var center = settings.blurCenter.value;
        var tiling = settings.noiseTilling.value;
        var move = settings.noiseMove.value;
        // The cut-off, the centre and the blur step. A step of 0.02 with four iterations samples
        // at 0, 2, 4 and 6 percent of the way to the centre.
        m_Material.Set("_Param0", new Vector4(settings.colorStep.value, center.X, center.Y, settings.blurRadius.value));
        m_Material.Set("_Param1", new Vector4(tiling, move.X, move.Y));
        // The shader counts fewer than one iteration as one, which keeps its average defined, and
        // inverts when the last component is above one half.
        m_Material.Set("_Param2",
            new Vector4(settings.Luminance.value, settings.Contrast.value, settings.iteration.value, settings.Invert.value ? 1 : 0));
        // The shader reads _NoiseTex only while this is above zero, so the texture may be left
        // unset.
        m_Material.Set("_HasNoise", settings.noiseTex.value == null ? 0 : 1);
        if (settings.noiseTex.value != null)
            m_Material.Set("_NoiseTex", settings.noiseTex.value);
        Painter.Blit(source.Texture, destination!, m_Material, 0);
    }
}
