using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Silk.NET.OpenGL;
using static Game.Core.PostProcessing.ScreenSpaceCavity;

namespace Game.Core.PostProcessing;

/// <summary>Brightens ridges and darkens creases: the small ones by how surfaces bend, the larger ones by what rises around them.</summary>
[PostProcess("ScreenSpaceCavity", PostProcessInjectionPoint.AfterRenderingSkybox)]
public sealed class ScreenSpaceCavityRenderer : PostProcessVolumeRenderer<ScreenSpaceCavity>
{
    const int GenerateCavity = 0, Final = 1;

    /// <summary>In the picture between the passes one half means neither brighter nor darker.</summary>
    public static readonly EffectShader Effect = new("ScreenSpaceCavity", """
        uniform vec4 _Input_TexelSize, _CavityTex_TexelSize;
        uniform float _EffectIntensity, _DistanceFade, _CurvaturePixelRadius, _CurvatureBrights, _CurvatureDarks, _CavitySamplesCount,
            _CavityWorldRadius, _CavityBrights, _CavityDarks;
        uniform sampler2D _CavityTex;

        vec3 facingAt(vec2 at)
        {
            #ifdef NORMALS_RECONSTRUCT
            return facingFromDepth(at, placeAt(at));
            #else
            return facingFromNormals(at);
            #endif
        }

        // Grows ever more slowly; the higher the control, the sooner it ends.
        float eased(float value, float control) { return value < 0.5 / control ? value * (1.0 - value * control) : 0.25 / control; }

        float curvature(float here)
        {
            if (_CurvaturePixelRadius == 0.0) return 0.0;
            vec2 x = vec2(_Input_TexelSize.x * _CurvaturePixelRadius, 0), y = vec2(0, _Input_TexelSize.y * _CurvaturePixelRadius);
            // Where something ends before another thing, nothing bends.
            vec4 around = vec4(distanceAt(uv + x), distanceAt(uv - x), distanceAt(uv + y), distanceAt(uv - y)) - here;
            if (max(max(abs(around.x), abs(around.y)), max(abs(around.z), abs(around.w))) > 0.4) return 0.0;
            float bend = facingAt(uv + x).x - facingAt(uv - x).x + facingAt(uv + y).y - facingAt(uv - y).y;
            return bend < 0.0 ? -2.0 * eased(-bend, max(_CurvatureDarks, 0.1)) : 2.0 * eased(bend, max(_CurvatureBrights, 0.1));
        }

        float cavity(vec3 p, vec3 n)
        {
            float luck = noiseAt(gl_FragCoord.xy), ridge = 0.0, valley = 0.0,
                reach = _CavityWorldRadius * _Input_TexelSize.w / (_UVToView.w * 2.0 * p.z);
            for (int i = 0; i < int(_CavitySamplesCount); i++)
            {
                float share = (float(i) + luck) / _CavitySamplesCount, turn = (float(i) + luck) * 2.3999632;
                vec3 v = placeAt(uv + vec2(cos(turn), sin(turn)) * sqrt(share) * reach * _Input_TexelSize.xy) - p;
                float far = length(v), rise = dot(v, n) / max(far, 0.001),
                    near = clamp(1.0 - far / (_CavityWorldRadius * 2.0 + 0.001), 0.0, 1.0);
                valley += max(rise - 0.1, 0.0) * near;
                ridge += max(-rise - 0.1, 0.0) * near;
            }
            return (ridge * _CavityBrights - valley * _CavityDarks) / _CavitySamplesCount * 0.35;
        }

        float effectAt(vec2 at)
        {
            #ifdef UPSCALE_CAVITY
            float here = distanceAt(at), sum = 0.0, weight = 0.0001;
            for (int i = 0; i < 4; i++)
            {
                vec2 other = at + (vec2(i & 1, i >> 1) - 0.5) * _CavityTex_TexelSize.xy;
                float share = 1.0 / (0.02 + abs(distanceAt(other) - here));
                sum += texture(picture, other).r * share;
                weight += share;
            }
            return sum / weight * 2.0 - 1.0;
            #else
            return texture(picture, at).r * 2.0 - 1.0;
            #endif
        }

        """,
    [
        """
        void main()
        {
            vec3 p = placeAt(uv);
            float effect = (curvature(p.z) + cavity(p, facingAt(uv))) * _EffectIntensity
                * mix(1.0, clamp(1.0 - p.z / 80.0, 0.0, 1.0), _DistanceFade);
            result = vec4(clamp(effect * 0.5 + 0.5, 0.0, 1.0));
        }
        """,
        """
        void main()
        {
            float effect = effectAt(uv);
            vec4 color = texture(_CavityTex, uv);
            #if defined(DEBUG_NORMALS)
            result = vec4(facingAt(uv) * 0.5 + 0.5, 1);
            #elif defined(DEBUG_EFFECT) || defined(OUTPUT_TO_TEXTURE)
            result = vec4(vec3(effect * 0.5 + 0.5), 1);
            #elif defined(SATURATE_CAVITY)
            result = vec4(pow(color.rgb, vec3(exp2(-effect * 1.2))), color.a);
            #else
            result = vec4(color.rgb + effect * 0.35, color.a);
            #endif
        }
        """,
    ]) { Keywords = ["DEBUG_EFFECT", "DEBUG_NORMALS", "NORMALS_RECONSTRUCT", "SATURATE_CAVITY", "OUTPUT_TO_TEXTURE", "UPSCALE_CAVITY"] };

    static readonly float[] radii = [0, 0.5f, 1, 1.5f, 2.5f];

    readonly string[] m_ShaderKeywords = new string[5];
    Material m_Material = null!;
    EffectTarget m_CavityFinalRT = null!, m_TempRT = null!;

    public override bool renderToCamera => settings.output.value == OutputEffectTo.Screen;
    public override PassInput input => settings.normalsSource.value == PerPixelNormals.Camera ? PassInput.Depth | PassInput.Normal
        : PassInput.Depth;

    public override void Setup()
    {
        m_Material = GetMaterial(postProcessFeatureData.shaders.ScreenSpaceCavityPS);
        (m_CavityFinalRT, m_TempRT) = (NewTarget(), NewTarget());
    }

    public override void OnCameraSetup(View view)
    {
        var (width, height) =
            DescriptorDownSample(view.Width, view.Height, settings.cavityResolution.value == CavityResolution.Full ? 1 : 2);
        m_TempRT.Fit(width, height, InternalFormat.R8);
        if (!renderToCamera)
            m_CavityFinalRT.Fit(width, height, InternalFormat.R8);
    }

    public override void Render(View view, IDrawn source, IDrawn? destination)
    {
        SetupMaterials(view);
        Painter.Blit(source.Texture, m_TempRT, m_Material, GenerateCavity);
        Painter.SetGlobal("_CavityTex", source.Texture);
        Painter.Blit(m_TempRT.Texture, destination ?? m_CavityFinalRT, m_Material, Final);
        if (destination == null)
            Painter.SetGlobal("_ScreenSpaceCavityRT", m_CavityFinalRT.Texture);
    }

    void SetupMaterials(View view)
    {
        m_Material.Set("_UVToView", UVToView(view)).Set("_WorldToCameraMatrix", view.Camera.View);
        m_Material.Set("_Input_TexelSize", TexelSize(view.Width, view.Height))
            .Set("_CavityTex_TexelSize", TexelSize(m_TempRT.Width, m_TempRT.Height));
        m_Material.Set("_EffectIntensity", settings.intensity.value).Set("_DistanceFade", settings.distanceFade.value)
            .Set("_CavitySamplesCount", (float)settings.cavitySamples.value);
        m_Material.Set("_CurvaturePixelRadius", radii[settings.curvaturePixelRadius.value]);
        m_Material.Set("_CurvatureBrights", Control(settings.curvatureBrights.value))
            .Set("_CurvatureDarks", Control(settings.curvatureDarks.value));
        m_Material.Set("_CavityWorldRadius", settings.cavityRadius.value).Set("_CavityBrights", settings.cavityBrights.value * 2)
            .Set("_CavityDarks", settings.cavityDarks.value * 2);
        m_ShaderKeywords[0] = settings.debugMode.value switch
        {
            ScreenSpaceCavity.DebugMode.EffectOnly => "DEBUG_EFFECT",
            ScreenSpaceCavity.DebugMode.ViewNormals => "DEBUG_NORMALS",
            _ => "__",
        };
        m_ShaderKeywords[1] = settings.normalsSource.value == PerPixelNormals.ReconstructedFromDepth ? "NORMALS_RECONSTRUCT" : "__";
        m_ShaderKeywords[2] = settings.saturateCavity.value ? "SATURATE_CAVITY" : "__";
        m_ShaderKeywords[3] = renderToCamera ? "__" : "OUTPUT_TO_TEXTURE";
        m_ShaderKeywords[4] = settings.cavityResolution.value == CavityResolution.HalfUpscaled ? "UPSCALE_CAVITY" : "__";
        m_Material.Keywords.Clear();
        m_Material.Keywords.AddRange(m_ShaderKeywords);
    }

    /// <summary>How soon the effect ends: never with the strongest one, at once without any.</summary>
    internal static float Control(float strength) => strength == 0 ? 999 : 5 - strength;
}
