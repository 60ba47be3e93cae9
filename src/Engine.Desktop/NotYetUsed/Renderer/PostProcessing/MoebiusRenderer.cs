/*
 * Redraws the picture like an ink drawing, with outlines, few tones and hatched shadows.
 * OnCameraSetup fits the edge target to the view. Render first finds edges from the depth, then
 * either shows them alone for debugging or publishes them for the second pass, which lays them
 * over the simplified colours. The edges must be drawn before that pass, as it reads them through
 * a global.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

[PostProcess("Moebius", PostProcessInjectionPoint.AfterRenderingPostProcessing)]
public sealed class MoebiusRenderer : PostProcessVolumeRenderer<Moebius>
{
    /// <summary>
    /// Positions in the list of passes below; the one between them is a plain copy.
    /// </summary>
    const int Edges = 0, Look = 2;

    /// <summary>
    /// An edge needs both a bend and a steep step in distance, since the two factors are
    /// multiplied. A light of 0.5 rounds to 0.6 and leaves as 0.70. Hatching starts below a light
    /// of 0.36 and covers at most 60 percent of a stripe.
    /// </summary>
    public static readonly EffectShader Effect = new("Moebius", """
        uniform sampler2D _SobelResultRT, _NoiseMap;
        uniform float _NoiseIntensity;

        """,
    [
        """
        void main()
        {
            vec2 t = 1.0 / vec2(textureSize(picture, 0));
            float here = distanceAt(uv), d[9];
            for (int i = 0; i < 9; i++) d[i] = distanceAt(uv + vec2(i % 3 - 1, i / 3 - 1) * t);
            float x = d[2] + 2.0 * d[5] + d[8] - d[0] - 2.0 * d[3] - d[6], y = d[6] + 2.0 * d[7] + d[8] - d[0] - 2.0 * d[1] - d[2];
            // A plane has slopes, too; only where they change there is an edge.
            float bend = abs(d[3] + d[5] - 2.0 * here) + abs(d[1] + d[7] - 2.0 * here);
            result = vec4(vec3(smoothstep(0.08, 0.30, bend) * smoothstep(0.1, 0.5, length(vec2(x, y)))), 1);
        }
        """,
        "void main() { result = texture(picture, uv); }",
        """
        void main()
        {
            // The hand that holds the pen trembles a little.
            vec2 size = vec2(textureSize(picture, 0)), grain = texture(_NoiseMap, uv * size / 512.0).rg - 0.5;
            vec2 shaken = uv + vec2(sin(uv.y * 90.0 + grain.x), cos(uv.x * 70.0 + grain.y)) * _NoiseIntensity * 1.2 / size;
            float ink = texture(_SobelResultRT, shaken).r;
            vec3 color = texture(picture, uv).rgb;
            float light = brightness(color);
            // Few tones, and hatching in the shade.
            vec3 flat_ = color / max(light, 0.001) * (floor(light * 5.0 + 0.5) / 5.0 * 0.8 + 0.22);
            flat_ = mix(vec3(brightness(flat_)), flat_, 0.85);
            float line = abs(fract((gl_FragCoord.x + gl_FragCoord.y) / 7.0 + grain.x * 0.25 * _NoiseIntensity) - 0.5) * 2.0;
            float hatch = step(line, clamp((0.36 - light) * 2.2, 0.0, 0.6));
            result = vec4(mix(flat_, vec3(0.16, 0.10, 0.18), max(ink, hatch * 0.65)), 1);
        }
        """,
    ]);

    Material m_Material = null!;
    EffectTarget m_SobelResultRT = null!;

    /// <summary>
    /// The outlines come from distances alone, so no normals are asked for.
    /// </summary>
    public override PassInput input => PassInput.Depth;

    public override void Setup()
    {
        m_Material = GetMaterial(postProcessFeatureData.shaders.MoebiusPS);
        m_SobelResultRT = NewTarget();
    }

    /// <summary>
    /// The trembling lookup can step past the border, where the repeat setting decides what it
    /// finds.
    /// </summary>
    public override void OnCameraSetup(View view) => m_SobelResultRT.Fit(view.Width, view.Height, isSmooth: false, repeats: true);

    public override void Render(View view, IDrawn source, IDrawn? destination)
    {
        m_Material.Set("_UVToView", UVToView(view)).Set("_NoiseIntensity", settings.noiseIntensity.value);
        // The texture from the settings goes first, then the shared blue noise. With neither,
        // _NoiseMap is left as it is.
        if ((settings.noise.value ?? postProcessFeatureData.textures.blueNoiseTex) is { } noise)
            m_Material.Set("_NoiseMap", noise);
        // The depth goes in as the picture, whose size gives the edge shader the distance to the
        // neighbouring texels.
        Painter.Blit(view.Film.Depth, m_SobelResultRT, m_Material, Edges);
        if (settings.debugMode.value != Moebius.DebugMode.Disabled)
        {
            // The debug view shows the edges in place of the picture and skips the second pass.
            Painter.Blit(m_SobelResultRT.Texture, destination!);
            return;
        }
        Painter.SetGlobal("_SobelResultRT", m_SobelResultRT.Texture);
        Painter.Blit(source.Texture, destination!, m_Material, Look);
    }
}
