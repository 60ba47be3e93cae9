/*
 * Draws coloured lines where neighbouring pixels differ much in distance or facing. Setup readies
 * the material and two targets; Render then fills in the material's values, makes normals from
 * depth if the settings ask for that, and ends in one of three ways by debug mode. Made normals
 * have to be ready before that ending, since both outline() and the normals view read them.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Silk.NET.OpenGL;

namespace Game.Core.PostProcessing;

/// <summary>Draws a line where distance or facing jumps.</summary>
[PostProcess("ScreenSpaceOutline", PostProcessInjectionPoint.AfterRenderingSkybox)]
public sealed class ScreenSpaceOutlineRenderer : PostProcessVolumeRenderer<ScreenSpaceOutline>
{
    /// <summary>
    /// Indexes into Effect's list of passes, so both must keep the same order.
    /// </summary>
    const int OutlineAlone = 0, NormalsFromDepth = 1, OutlineOverPicture = 2;

    /// <summary>
    /// outline() compares two diagonal pairs of samples around the pixel. A jump in distance counts
    /// above a limit that rises with flatness: with _OutlineParams x = 1, w = 4 and flatness 0.5 it
    /// is 0.4 * (1 + 0.25 * 4) = 0.8, and the line is full at 1.28. Bend sums squared differences
    /// of unit normals, so a right angle across one pair adds 2.
    /// </summary>
    public static readonly EffectShader Effect = new("ScreenSpaceOutline", """
        uniform vec4 _Color, _OutlineParams, _Full_TexelSize;
        uniform sampler2D _ScreenSpaceNormalTexture;
        uniform float _HasOwnNormals;

        vec3 facingAt(vec2 at) { return _HasOwnNormals > 0.0 ? normalize(texture(_ScreenSpaceNormalTexture, at).xyz * 2.0 - 1.0)
            : facingFromNormals(at); }

        float outline()
        {
            vec2 half_ = _Full_TexelSize.xy * _OutlineParams.z * 0.5, other = vec2(half_.x, -half_.y);
            vec3 n = facingAt(uv), first = facingAt(uv + half_) - facingAt(uv - half_),
                second = facingAt(uv + other) - facingAt(uv - other), p = placeAt(uv);
            float far = length(vec2(distanceAt(uv + half_) - distanceAt(uv - half_), distanceAt(uv + other) - distanceAt(uv - other)));
            // On a surface that is seen at a flat angle, distances grow fast without any edge.
            float flatness = 1.0 - max(dot(n, normalize(-p)), 0.0),
                limit = _OutlineParams.x * 0.4 * (1.0 + flatness * flatness * _OutlineParams.w);
            float bend = dot(first, first) + dot(second, second);
            return max(smoothstep(limit, limit * 1.6, far), smoothstep(_OutlineParams.y, _OutlineParams.y + 0.9, bend));
        }

        """,
    [
        "void main() { result = vec4(_Color.rgb * outline() * _Color.a, 1); }",
        "void main() { result = vec4(facingFromDepth(uv, placeAt(uv)) * 0.5 + 0.5, 1); }",
        "void main() { vec4 color = texture(picture, uv); result = vec4(mix(color.rgb, _Color.rgb, outline() * _Color.a), color.a); }",
    ]);

    Material m_Material = null!;
    EffectTarget m_OutlineRT = null!, m_NormalRT = null!;

    public override PassInput input => settings.normalGenerateFromDepth.value ? PassInput.Depth : PassInput.Depth | PassInput.Normal;

    public override void Setup()
    {
        m_Material = GetMaterial(postProcessFeatureData.shaders.ScreenSpaceOutlinePS);
        (m_OutlineRT, m_NormalRT) = (NewTarget(), NewTarget());
    }

    void SetupMaterials(View view)
    {
        m_Material.Set("_Color", settings.color.value).Set("_HasOwnNormals", settings.normalGenerateFromDepth.value ? 1 : 0);
        // Packed in the order in which outline() reads x, y, z and w.
        m_Material.Set("_OutlineParams",
            new Vector4(settings.depthThreshold.value, settings.normalThreshold.value, settings.scale.value,
                settings.depthNormalThresholdScale.value));
        // placeOf and facingFromNormals need these two to bring places and normals into camera
        // space, where outline() compares them.
        m_Material.Set("_Full_TexelSize", TexelSize(view.Width, view.Height)).Set("_UVToView", UVToView(view))
            .Set("_WorldToCameraMatrix", view.Camera.View);
    }

    public override void Render(View view, IDrawn source, IDrawn? destination)
    {
        SetupMaterials(view);
        if (settings.normalGenerateFromDepth.value)
        {
            Painter.Blit(source.Texture, m_NormalRT.Fit(view.Width, view.Height, InternalFormat.Rgba16f), m_Material, NormalsFromDepth);
            // Set after Fit, which may have made a new texture, and on each Render, as
            // EffectPainter.Begin forgets textures.
            Painter.SetGlobal("_ScreenSpaceNormalTexture", m_NormalRT.Texture);
        }
        switch (settings.debugMode.value)
        {
            case DebugMode.ViewNormal:
                // Made normals lie in camera space, the film's in world space, so one surface can
                // show different colours under the two settings.
                Painter.Blit(settings.normalGenerateFromDepth.value ? m_NormalRT.Texture : view.Film.Normals, destination!);
                break;
            case DebugMode.OutlineOnly:
                Painter.Blit(source.Texture, m_OutlineRT.Fit(view.Width, view.Height, InternalFormat.Rgba16f), m_Material, OutlineAlone);
                Painter.Blit(m_OutlineRT.Texture, destination!);
                break;
            default:
                Painter.Blit(source.Texture, destination!, m_Material, OutlineOverPicture);
                break;
        }
    }
}
