using System;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Silk.NET.OpenGL;
using static Game.Core.PostProcessing.ScreenSpaceOcclusion;

namespace Game.Core.PostProcessing;

/// <summary>Works out how much of the sky each place sees, publishes it for all shaders and shades with it what has been drawn.</summary>
[PostProcess("ScreenSpaceOcclusion", PostProcessInjectionPoint.BeforeRenderingDeferredLights)]
public sealed class ScreenSpaceOcclusionRenderer : PostProcessVolumeRenderer<ScreenSpaceOcclusion>
{
    const int Occlusion = 0, BlurAcross = 1, BlurUp = 2, Final = 3, Shade = 4;

    /// <summary>On its way the picture holds the open share of the sky, the distance and the facing.</summary>
    public static readonly EffectShader Effect = new("ScreenSpaceOcclusion", """
        uniform vec4 _Full_TexelSize, _Scaled_TexelSize, _AmbientOcclusionParam;
        uniform float _Radius, _RadiusToScreen, _InvRadius2, _MaxRadiusPixels, _AngleBias, _AOMultiplier, _Intensity, _Thickness,
            _MaxDistance, _DistanceFalloff, _BlurSharpness;

        #if defined(QUALITY_LOWEST)
        const int DIRECTIONS = 3, STEPS = 2;
        #elif defined(QUALITY_LOW)
        const int DIRECTIONS = 4, STEPS = 2;
        #elif defined(QUALITY_HIGH)
        const int DIRECTIONS = 6, STEPS = 4;
        #elif defined(QUALITY_HIGHEST)
        const int DIRECTIONS = 8, STEPS = 5;
        #else
        const int DIRECTIONS = 4, STEPS = 3;
        #endif

        #if defined(BLUR_RADIUS_2)
        const int BLUR = 2;
        #elif defined(BLUR_RADIUS_4)
        const int BLUR = 4;
        #elif defined(BLUR_RADIUS_5)
        const int BLUR = 5;
        #else
        const int BLUR = 3;
        #endif

        vec3 facingAt(vec2 at, vec3 p)
        {
            #if defined(RECONSTRUCT_NORMAL_LOW)
            // The last pixels look back, since beyond them there is no picture.
            vec2 t = mix(_Full_TexelSize.xy, -_Full_TexelSize.xy, greaterThan(at + _Full_TexelSize.xy, vec2(1)));
            vec3 n = normalize(cross(placeAt(at + vec2(0, t.y)) - p, placeAt(at + vec2(t.x, 0)) - p));
            return dot(n, p) > 0.0 ? -n : n;
            #elif defined(RECONSTRUCT_NORMAL_MEDIUM) || defined(RECONSTRUCT_NORMAL_HIGH)
            return facingFromDepth(at, p);
            #else
            return facingFromNormals(at);
            #endif
        }

        vec2 direction(float angle) { return vec2(cos(angle), sin(angle)); }

        // How high the surroundings rise above the surface, in some directions.
        float horizonBased(vec3 p, vec3 n, float pixels, vec2 luck)
        {
            float sum = 0.0, stride = pixels / float(STEPS + 1);
            for (int i = 0; i < DIRECTIONS; i++)
            {
                vec2 way = direction((float(i) + luck.x) * 6.2831853 / float(DIRECTIONS)) * _Full_TexelSize.xy;
                for (int k = 0; k < STEPS; k++)
                {
                    vec3 v = placeAt(uv + way * (1.0 + (float(k) + luck.y) * stride)) - p;
                    float far = dot(v, v);
                    sum += clamp(dot(n, v) * inversesqrt(far + 0.0001) - _AngleBias, 0.0, 1.0) * clamp(1.0 - far * _InvRadius2, 0.0, 1.0);
                }
            }
            return 1.0 - clamp(sum * _AOMultiplier / float(DIRECTIONS * STEPS), 0.0, 1.0);
        }

        // The open arc between the horizons at both sides, in some upright slices.
        float groundTruth(vec3 p, vec3 n, float pixels, vec2 luck)
        {
            vec3 toEye = normalize(-p);
            float open = 0.0, stride = pixels / float(STEPS);
            for (int i = 0; i < DIRECTIONS; i++)
            {
                vec2 way = direction((float(i) + luck.x) * 3.1415927 / float(DIRECTIONS));
                vec3 across = vec3(way, 0) - dot(vec3(way, 0), toEye) * toEye, axis = normalize(cross(across, toEye)),
                    flat_ = n - axis * dot(n, axis);
                float size = max(length(flat_), 0.0001), tilt = sign(dot(across, flat_)) * acos(clamp(dot(flat_, toEye) / size, -1.0, 1.0));
                vec2 low = vec2(cos(tilt + 1.5707963), cos(tilt - 1.5707963)), horizon = low;
                for (int k = 0; k < STEPS; k++)
                    for (int side = 0; side < 2; side++)
                    {
                        float off = (side == 0 ? 1.0 : -1.0) * (1.0 + (float(k) + luck.y) * stride);
                        vec3 v = placeAt(uv + way * _Full_TexelSize.xy * off) - p;
                        float far = dot(v, v),
                            rise = mix(low[side], dot(v, toEye) * inversesqrt(far + 0.0001), clamp(1.0 - far * _InvRadius2, 0.0, 1.0));
                        // Behind thin things it is open again.
                        horizon[side] = rise > horizon[side] ? rise : mix(horizon[side], rise, _Thickness * 0.3);
                    }
                float h0 = -acos(clamp(horizon.y, -1.0, 1.0)), h1 = acos(clamp(horizon.x, -1.0, 1.0)), c = cos(tilt), s = sin(tilt);
                open += size * (c + 2.0 * h0 * s - cos(2.0 * h0 - tilt) + c + 2.0 * h1 * s - cos(2.0 * h1 - tilt)) * 0.25;
            }
            return clamp(open / float(DIRECTIONS), 0.0, 1.0);
        }

        // What rises near by, along a spiral.
        float obscurance(vec3 p, vec3 n, float pixels, vec2 luck)
        {
            const int COUNT = DIRECTIONS * STEPS;
            float sum = 0.0, reach = _Radius * _Radius;
            for (int i = 0; i < COUNT; i++)
            {
                float share = (float(i) + luck.y) / float(COUNT);
                vec3 v = placeAt(uv + direction(share * 43.98 + luck.x * 6.2831853) * share * pixels * _Full_TexelSize.xy) - p;
                float far = dot(v, v), near = max(reach - far, 0.0);
                sum += near * near * near * max((dot(v, n) - 0.02 - _AngleBias * 0.02) / (far + 0.01), 0.0);
            }
            return clamp(1.0 - sum * 3.0 * _Radius / (reach * reach * reach * float(COUNT)), 0.0, 1.0);
        }

        vec4 blurred(vec2 stride)
        {
            vec4 middle = texture(picture, uv);
            float sum = middle.r, weight = 1.0;
            for (int i = -BLUR; i <= BLUR; i++)
                if (i != 0)
                {
                    vec4 other = texture(picture, uv + stride * float(i));
                    float off = (other.g - middle.g) * _BlurSharpness, share = exp(-float(i * i) / float(BLUR * BLUR) - off * off);
                    sum += other.r * share;
                    weight += share;
                }
            return vec4(sum / weight, middle.gba);
        }

        """,
    [
        """
        void main()
        {
            vec3 p = placeAt(uv), n = facingAt(middleOf(uv), p);
            float pixels = min(_RadiusToScreen / p.z, _MaxRadiusPixels), open = 1.0;
            vec2 luck = vec2(noiseAt(gl_FragCoord.xy), noiseAt(gl_FragCoord.yx + 17.0));
            if (pixels > 1.0 && p.z < _MaxDistance)
            {
                #if defined(GROUNDTRUTH_BASED_AMBIENTOCCLUSION)
                open = groundTruth(p, n, pixels, luck);
                #elif defined(SCALABLE_AMBIENT_OBSCURANCE)
                open = obscurance(p, n, pixels, luck);
                #else
                open = horizonBased(p, n, pixels, luck);
                #endif
                open = mix(1.0, open, clamp((_MaxDistance - p.z) / max(_DistanceFalloff, 0.01), 0.0, 1.0));
            }
            result = vec4(clamp(1.0 - (1.0 - open) * _Intensity, 0.0, 1.0), p.z, n.xy);
        }
        """,
        "void main() { result = blurred(vec2(_Scaled_TexelSize.x, 0)); }",
        "void main() { result = blurred(vec2(0, _Scaled_TexelSize.y)); }",
        """
        void main()
        {
            vec4 seen = texture(picture, uv);
            vec3 n = vec3(seen.ba, -sqrt(max(0.0, 1.0 - dot(seen.ba, seen.ba))));
            #if defined(DEBUG_VIEWNORMAL)
            result = vec4(n * 0.5 + 0.5, 1);
            #elif defined(DEBUG_AO)
            result = vec4(seen.rrr, 1);
            #else
            // Sunlight finds its way into most corners: where it falls, there is less to take away.
            mat3 toWorld = transpose(mat3(_WorldToCameraMatrix));
            vec3 p = placeOf(uv, seen.g);
            n = toWorld * n;
            float direct = max(dot(n, sun), 0.0);
            if (direct > 0.0) direct *= brightness(sunColor) * sunlight(eye + toWorld * p, n);
            float around = brightness(mix(bounceColor, skyColor, n.y * 0.5 + 0.5));
            result = vec4(vec3(1.0 - (1.0 - seen.r) * (around + direct * _AmbientOcclusionParam.w) / (around + direct)), 1);
            #endif
        }
        """,
        // Shade is colourful, never grey.
        "void main() { result = vec4(mix(vec3(0.30, 0.28, 0.42), vec3(1), texture(picture, uv).r), 1); }",
    ])
    {
        Keywords =
        [
            "GROUNDTRUTH_BASED_AMBIENTOCCLUSION", "SCALABLE_AMBIENT_OBSCURANCE", "HORIZON_BASED_AMBIENTOCCLUSION", "QUALITY_LOWEST",
            "QUALITY_LOW", "QUALITY_MEDIUM", "QUALITY_HIGH", "QUALITY_HIGHEST",
            "BLUR_RADIUS_2", "BLUR_RADIUS_3", "BLUR_RADIUS_4", "BLUR_RADIUS_5", "RECONSTRUCT_NORMAL_LOW", "RECONSTRUCT_NORMAL_MEDIUM",
            "RECONSTRUCT_NORMAL_HIGH", "DEBUG_AO", "DEBUG_VIEWNORMAL",
        ],
    };

    readonly string[] m_ShaderKeywords = new string[5];
    Material m_AmbientOcclusionMaterial = null!;
    EffectTarget m_OcclusionFinalRT = null!, m_OcclusionDepthRT = null!, m_OcclusionTempRT = null!;
    ScreenSpaceOcclusionDebug? m_DebugPass;

    public override bool renderToCamera => false;
    public override PassInput input => settings.reconstructNormal.value == ReconstructNormal.Disabled ? PassInput.Depth | PassInput.Normal
        : PassInput.Depth;

    /// <summary>Distances cannot be told from the depth of a picture without perspective.</summary>
    public override bool IsActive(View view) => base.IsActive(view) && !view.Camera.IsOrthographic;

    public override void Setup()
    {
        m_AmbientOcclusionMaterial = GetMaterial(postProcessFeatureData.shaders.screenSpaceOcclusionPS);
        (m_OcclusionFinalRT, m_OcclusionDepthRT, m_OcclusionTempRT) = (NewTarget(), NewTarget(), NewTarget());
    }

    public override void AddRenderPasses(View view)
    {
        if (settings.debugMode.value == ScreenSpaceOcclusion.DebugMode.Disabled)
            return;
        m_DebugPass ??= new();
        m_DebugPass.finalRT = m_OcclusionFinalRT;
        view.Add(m_DebugPass);
    }

    public override void OnCameraSetup(View view)
    {
        var (width, height) = DescriptorDownSample(view.Width, view.Height, 1 << (int)settings.resolution.value);
        foreach (var target in (ReadOnlySpan<EffectTarget>)[m_OcclusionFinalRT, m_OcclusionDepthRT, m_OcclusionTempRT])
            target.Fit(width, height, InternalFormat.Rgba16f);
    }

    public override void Render(View view, IDrawn source, IDrawn? destination)
    {
        SetupMaterials(view);
        Painter.SetGlobal("_AmbientOcclusionParam", new Vector4(1, 0, 0, settings.directLightingStrength.value));
        Painter.Blit(0, m_OcclusionDepthRT, m_AmbientOcclusionMaterial, Occlusion);
        if (settings.blurType.value != BlurType.None)
        {
            Painter.Blit(m_OcclusionDepthRT.Texture, m_OcclusionTempRT, m_AmbientOcclusionMaterial, BlurAcross);
            Painter.Blit(m_OcclusionTempRT.Texture, m_OcclusionDepthRT, m_AmbientOcclusionMaterial, BlurUp);
        }
        Painter.Blit(m_OcclusionDepthRT.Texture, m_OcclusionFinalRT, m_AmbientOcclusionMaterial, Final);
        Painter.SetGlobal("_ScreenSpaceOcclusionTexture", m_OcclusionFinalRT.Texture);
        if (settings.debugMode.value != ScreenSpaceOcclusion.DebugMode.Disabled)
            return;
        view.GL.Enable(EnableCap.Blend);
        view.GL.BlendFuncSeparate(BlendingFactor.DstColor, BlendingFactor.Zero, BlendingFactor.Zero, BlendingFactor.One);
        Painter.Blit(m_OcclusionFinalRT.Texture, view.Film, m_AmbientOcclusionMaterial, Shade);
        view.GL.Disable(EnableCap.Blend);
    }

    void SetupMaterials(View view)
    {
        var (material, upright, radius) =
            (m_AmbientOcclusionMaterial, view.Camera.Projection.M22, MathF.Max(settings.radius.value, 0.001f));
        material.Set("_Full_TexelSize", TexelSize(view.Width, view.Height))
            .Set("_Scaled_TexelSize", TexelSize(m_OcclusionFinalRT.Width, m_OcclusionFinalRT.Height));
        material.Set("_UVToView", UVToView(view)).Set("_WorldToCameraMatrix", view.Camera.View);
        material.Set("_Radius", radius).Set("_InvRadius2", 1 / (radius * radius))
            .Set("_RadiusToScreen", radius * 0.5f * view.Height / (2 / upright));
        material.Set("_MaxRadiusPixels", MostPixels(settings.maxRadiusPixels.value, view.Width, view.Height));
        material.Set("_AngleBias", settings.bias.value).Set("_AOMultiplier", 2 / (1 - settings.bias.value))
            .Set("_Intensity", settings.intensity.value);
        material.Set("_Thickness", settings.thickness.value).Set("_MaxDistance", settings.maxDistance.value)
            .Set("_DistanceFalloff", settings.distanceFalloff.value);
        material.Set("_BlurSharpness", settings.sharpness.value);
        m_ShaderKeywords[0] = GetAOTypeKeyword(settings.type.value);
        m_ShaderKeywords[1] = GetQualityKeyword(settings.quality.value);
        m_ShaderKeywords[2] = GetBlurRadiusKeyword(settings.blurType.value);
        m_ShaderKeywords[3] = GetReconstructNormal(settings.reconstructNormal.value);
        m_ShaderKeywords[4] = GetDebugKeyword(settings.debugMode.value);
        material.Keywords.Clear();
        material.Keywords.AddRange(m_ShaderKeywords);
    }

    /// <summary>The limit is meant for a picture of 1920 x 1080.</summary>
    internal static float MostPixels(float limit, int width, int height) =>
        MathF.Max(16, limit * MathF.Sqrt(width * height / (1920f * 1080)));

    public static string GetAOTypeKeyword(AOType type) => type switch
    {
        AOType.GroundTruthBasedAmbientOcclusion => "GROUNDTRUTH_BASED_AMBIENTOCCLUSION",
        AOType.ScalableAmbientObscurance => "SCALABLE_AMBIENT_OBSCURANCE",
        _ => "HORIZON_BASED_AMBIENTOCCLUSION",
    };

    public static string GetQualityKeyword(ScreenSpaceOcclusion.Quality quality) => quality switch
    {
        ScreenSpaceOcclusion.Quality.Lowest => "QUALITY_LOWEST",
        ScreenSpaceOcclusion.Quality.Low => "QUALITY_LOW",
        ScreenSpaceOcclusion.Quality.High => "QUALITY_HIGH",
        ScreenSpaceOcclusion.Quality.Highest => "QUALITY_HIGHEST",
        _ => "QUALITY_MEDIUM",
    };

    public static string GetBlurRadiusKeyword(BlurType blur) => blur switch
    {
        BlurType.x2 => "BLUR_RADIUS_2",
        BlurType.x4 => "BLUR_RADIUS_4",
        BlurType.x5 => "BLUR_RADIUS_5",
        _ => "BLUR_RADIUS_3",
    };

    public static string GetReconstructNormal(ReconstructNormal normal) => normal switch
    {
        ReconstructNormal.Low => "RECONSTRUCT_NORMAL_LOW",
        ReconstructNormal.Medium => "RECONSTRUCT_NORMAL_MEDIUM",
        ReconstructNormal.High => "RECONSTRUCT_NORMAL_HIGH",
        _ => "_",
    };

    public static string GetDebugKeyword(ScreenSpaceOcclusion.DebugMode mode) => mode switch
    {
        ScreenSpaceOcclusion.DebugMode.AOOnly => "DEBUG_AO",
        ScreenSpaceOcclusion.DebugMode.ViewNormal => "DEBUG_VIEWNORMAL",
        _ => "_",
    };
}

/// <summary>Shows the occlusion in place of the picture.</summary>
sealed class ScreenSpaceOcclusionDebug() : RenderPass(PassPoint.AfterTransparent)
{
    public EffectTarget? finalRT { get; set; }

    public override void Draw(View view)
    {
        if (finalRT != null)
            view.Renderer.Painter.Blit(finalRT.Texture, view.Film);
    }
}
