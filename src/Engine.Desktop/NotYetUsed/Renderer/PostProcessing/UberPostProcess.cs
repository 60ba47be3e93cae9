using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

/// <summary>Gives a material the values and keywords of a tone curve.</summary>
public static class TonemappingRenderer
{
    const string TonemapACES = "_TONEMAP_ACES", TonemapNeutral = "_TONEMAP_NEUTRAL", TonemapGT = "_TONEMAP_GT";

    public static void ExecutePass(Material material, Tonemapping tonemapping)
    {
        material.SetKeyword(TonemapNeutral, tonemapping.mode.value == TonemappingMode.Neutral);
        material.SetKeyword(TonemapACES, tonemapping.mode.value == TonemappingMode.ACES);
        material.SetKeyword(TonemapGT, tonemapping.mode.value == TonemappingMode.GT);
        if (tonemapping.unreal.value)
        {
            material.Set("_BlueCorrection", tonemapping.blueCorrection.value).Set("_ExpandGamut", tonemapping.expandGamut.value);
            material.Set("_FilmSlope", tonemapping.filmSlope.value).Set("_FilmToe", tonemapping.filmToe.value)
                .Set("_FilmShoulder", tonemapping.filmShoulder.value);
            material.Set("_FilmBlackClip", tonemapping.filmBlackClip.value).Set("_FilmWhiteClip", tonemapping.filmWhiteClip.value);
        }
        if (tonemapping.mode.value != TonemappingMode.ACES)
            return;
        material.SetKeyword("_UNREAL", tonemapping.unreal.value);
        material.SetKeyword("_UNREALAPPROX", tonemapping.curve.value == TonemappingCurve.UnrealApprox);
    }
}

/// <summary>The last pass: brings the whole picture through a tone curve.</summary>
sealed class UberPostProcess(WorldRenderer renderer, PostProcessFeatureData m_PostProcessFeatureData)
    : RenderPass(PassPoint.AfterPostProcessing)
{
    /// <summary>The picture has gone through a curve of its own, which is taken back first.</summary>
    public static readonly EffectShader Effect = new("UberPost", """
        uniform float _BlueCorrection, _ExpandGamut, _FilmSlope, _FilmToe, _FilmShoulder, _FilmBlackClip, _FilmWhiteClip;

        vec3 light(vec3 color)
        {
            color = pow(color, vec3(2.2));
            float peak = max(color.r, max(color.g, color.b));
            float before = peak < 0.6 ? peak : 0.6 - 0.4 * log(max(1.0 - (peak - 0.6) / 0.4, 0.02));
            return color * before / max(peak, 0.0001);
        }

        vec3 neutral(vec3 x)
        {
            const float A = 0.2, B = 0.29, C = 0.24, D = 0.272, E = 0.02, F = 0.3;
            x *= 1.0 / ((5.3 * (A * 5.3 + C * B) + D * E) / (5.3 * (A * 5.3 + B) + D * F) - E / F);
            return (((x * (A * x + C * B) + D * E) / (x * (A * x + B) + D * F)) - E / F)
                / ((5.3 * (A * 5.3 + C * B) + D * E) / (5.3 * (A * 5.3 + B) + D * F) - E / F);
        }

        const mat3 toAP1 = mat3(0.6131, 0.0701, 0.0206, 0.3395, 0.9164, 0.1096, 0.0474, 0.0135, 0.8698);
        const mat3 fromAP1 = mat3(1.7048, -0.1302, -0.0240, -0.6217, 1.1408, -0.1290, -0.0832, -0.0106, 1.1530);
        const vec3 toGrey = vec3(0.2722, 0.6741, 0.0537);

        vec3 academy(vec3 x) { return clamp((x * (2.51 * x + 0.03)) / (x * (2.43 * x + 0.59) + 0.14), 0.0, 1.0); }

        // A straight line in the middle, between a toe and a shoulder, over the logarithm of the light. Middle grey, 0.18, stays itself.
        vec3 film(vec3 x)
        {
            float toeScale = 1.0 + _FilmBlackClip - _FilmToe, shoulderScale = 1.0 + _FilmWhiteClip - _FilmShoulder;
            float slope = max(_FilmSlope, 0.01), share = (0.18 + _FilmBlackClip) / toeScale;
            float toeMatch = _FilmToe > 0.8 ? (1.0 - _FilmToe - 0.18) / slope + log(0.18) / log(10.0)
                : log(0.18) / log(10.0) - 0.5 * log(share / (2.0 - share)) * toeScale / slope;
            float straight = (1.0 - _FilmToe) / slope - toeMatch, shoulderMatch = _FilmShoulder / slope - straight;
            vec3 at = log(max(x, 0.00001)) / log(10.0), line = slope * (at + straight);
            vec3 toe = -_FilmBlackClip + 2.0 * toeScale / (1.0 + exp(-2.0 * slope / toeScale * (at - toeMatch)));
            vec3 shoulder = 1.0 + _FilmWhiteClip - 2.0 * shoulderScale
                / (1.0 + exp(2.0 * slope / shoulderScale * (at - shoulderMatch)));
            toe = mix(line, toe, lessThan(at, vec3(toeMatch)));
            shoulder = mix(line, shoulder, greaterThan(at, vec3(shoulderMatch)));
            vec3 t = clamp((at - toeMatch) / (shoulderMatch - toeMatch), 0.0, 1.0);
            t = shoulderMatch < toeMatch ? 1.0 - t : t;
            return clamp(mix(toe, shoulder, (3.0 - 2.0 * t) * t * t), 0.0, 1.0);
        }

        vec3 filmic(vec3 x)
        {
            const mat3 paleBlue = mat3(0.9404, 0.0083, 0.0005, -0.0183, 0.9931, 0.0005, 0.0779, -0.0014, 0.9990);
            vec3 wide = toAP1 * x, away = wide / max(dot(wide, toGrey), 0.0001) - 1.0;
            // Strong colours may leave the screen's range a little; on its way through the curve, blue must not turn purple.
            wide = mix(wide, wide * 1.04, (1.0 - exp2(-4.0 * dot(away, away))) * _ExpandGamut * 0.5);
            wide = mix(wide, paleBlue * wide, _BlueCorrection);
            wide = mix(vec3(dot(wide, toGrey)), wide, 0.96);
            #ifdef _UNREALAPPROX
            wide *= 0.65;
            wide = pow(wide / (wide + 0.155) * 1.019, vec3(2.2));
            #else
            wide = film(wide);
            #endif
            wide = mix(vec3(dot(wide, toGrey)), wide, 0.93);
            return clamp(fromAP1 * mix(wide, inverse(paleBlue) * wide, _BlueCorrection), 0.0, 1.0);
        }

        float racing(float x)
        {
            const float P = 1.0, a = 1.0, m = 0.22, l = 0.4, c = 1.33;
            float l0 = (P - m) * l / a, S1 = m + a * l0, C2 = a * P / (P - S1);
            float toe = m * pow(max(x, 0.0) / m, c), line = m + a * (x - m), shoulder = P - (P - S1) * exp(-C2 * (x - m - l0) / P);
            float w0 = 1.0 - smoothstep(0.0, m, x), w2 = step(m + l0, x);
            return toe * w0 + line * (1.0 - w0 - w2) + shoulder * w2;
        }

        """,
    [
        """
        void main()
        {
            vec4 color = texture(picture, uv);
            #if defined(_TONEMAP_NEUTRAL)
            color.rgb = pow(clamp(neutral(light(color.rgb) * 1.3), 0.0, 1.0), vec3(1.0 / 2.2));
            #elif defined(_TONEMAP_ACES) && defined(_UNREAL)
            color.rgb = pow(filmic(light(color.rgb)), vec3(1.0 / 2.2));
            #elif defined(_TONEMAP_ACES)
            color.rgb = pow(clamp(fromAP1 * academy(toAP1 * light(color.rgb) * 0.8), 0.0, 1.0), vec3(1.0 / 2.2));
            #elif defined(_TONEMAP_GT)
            vec3 x = light(color.rgb);
            color.rgb = pow(clamp(vec3(racing(x.r), racing(x.g), racing(x.b)), 0.0, 1.0), vec3(1.0 / 2.2));
            #endif
            result = color;
        }
        """,
    ]) { Keywords = ["_TONEMAP_NEUTRAL", "_TONEMAP_ACES", "_TONEMAP_GT", "_UNREAL", "_UNREALAPPROX"] };

    readonly EffectTarget m_CameraTargetHandle = new(renderer.GL);
    readonly Material? m_Material = m_PostProcessFeatureData.materials.UberPost?.Copy();

    public override void Draw(View view)
    {
        if (m_Material == null)
            return;
        var (painter, temporary) = (renderer.Painter, m_CameraTargetHandle.Fit(view.Width, view.Height));
        TonemappingRenderer.ExecutePass(m_Material, VolumeStack.Get<Tonemapping>());
        painter.Blit(view.Film.Color, temporary, m_Material, 0);
        painter.Blit(temporary.Texture, view.Film);
    }

    public override void Dispose()
    {
        m_CameraTargetHandle.Dispose();
        base.Dispose();
    }
}
