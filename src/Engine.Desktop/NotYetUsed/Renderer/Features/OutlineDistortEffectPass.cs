/*
 * Lays a torn, drifting outline around chosen models. Draw fills m_ScreenOutlineRT with their
 * silhouette, turns that into an outline in m_OutlineDistortRT with pass 0 of Effect, and blends
 * the outline over the film with pass 1. The steps depend on each other in this order. Without a
 * material Draw does nothing; the targets and the silhouette program belong to this pass and are
 * released with it.
 */
using System;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Silk.NET.OpenGL;
using Shader = Quillmar.Engine.Desktop.Shader;

namespace Game.Core.Rendering;

/// <summary>Draws chosen models as a silhouette, tears that with a drifting texture and lays its outline over the picture.</summary>
sealed class OutlineDistortEffectPass : RenderPass
{
    /// <summary>
    /// Only the alpha matters later: pass 0 of Effect reads nothing else from the silhouette.
    /// </summary>
    const string Silhouette = Surfaces.Version + """
        uniform vec4 _DrawObjectPassData;
        layout(location = 0) out vec4 result;
        void main() { result = vec4(1, 1, 1, _DrawObjectPassData.w); }
        """;

    /// <summary>
    /// Pass 0 looks for the silhouette at 16 points on a spiral. The golden angle and the square
    /// root spread them evenly over a disc: at _OutlineWidth 1 the first lies 1 texel out, the last
    /// 4. Drift moves this search by up to 7 texels each way at _Distort 1, but the inside is read
    /// without drift, so the outline tears at its outer edge and does not cover the model. Pass 1
    /// only copies the result.
    /// </summary>
    public static readonly EffectShader Effect = new("OutlineDistort", """
        uniform sampler2D _DistortTex, _OutlineDistortTex;
        uniform float _Distort, _DistortSpeed, _OutlineWidth;
        uniform vec4 _DistortUV, _OutlineColor;

        """,
    [
        """
        void main()
        {
            vec2 drift = texture(_DistortTex, uv * _DistortUV.xy + vec2(0.1, -0.23) * time * _DistortSpeed).rg - 0.5;
            vec2 texel = 1.0 / vec2(textureSize(picture, 0)), at = uv + drift * _Distort * texel * 14.0;
            float inside = texture(picture, uv).a, near = 0.0;
            for (int i = 0; i < 16; i++)
            {
                float turn = float(i) * 2.3999632;
                near = max(near,
                    texture(picture, at + vec2(cos(turn), sin(turn)) * texel * _OutlineWidth * 4.0 * sqrt((float(i) + 1.0) / 16.0)).a);
            }
            float line = near * (1.0 - inside) * _OutlineColor.a;
            result = vec4(_OutlineColor.rgb * line, line);
        }
        """,
        "void main() { result = texture(_OutlineDistortTex, uv); }",
    ]);

    readonly GL gl;
    readonly PipelineRendererFeature.MegaEffectSettings m_Settings;
    readonly EffectTarget m_ScreenOutlineRT, m_OutlineDistortRT;
    readonly Material? m_OutlineDistortMaterial;
    readonly Shader silhouette;

    /// <summary>
    /// The targets get no size here; Fit gives them the view's size at each Draw.
    /// </summary>
    public OutlineDistortEffectPass(WorldRenderer renderer, PipelineRendererFeature.MegaEffectSettings settings,
        PipelineData.ShaderResources shaders) : base(PassPoint.AfterOpaque)
    {
        (gl, m_Settings) = (renderer.GL, settings);
        (m_ScreenOutlineRT, m_OutlineDistortRT) = (new(gl), new(gl));
        m_OutlineDistortMaterial = shaders.screenOutlinePS == null ? null : renderer.Painter.GetMaterial(shaders.outlineDistortPS);
        silhouette = new(gl, "ScreenOutline", Surfaces.ModelVertex, Silhouette);
    }

    public override void Draw(View view)
    {
        if (m_OutlineDistortMaterial is not { } material)
            return;
        var painter = view.Renderer.Painter;
        material.Set("_OutlineWidth", m_Settings.ScreenOutlineWidth).Set("_OutlineColor", m_Settings.DistortColor);
        // Without a texture the strength is 0, which cancels the drift whatever the sampler holds,
        // and a plain outline remains.
        material.Set("_Distort", m_Settings.OutlineDistortTexture == null ? 0 : m_Settings.DistortScale)
            .Set("_DistortSpeed", m_Settings.DistortSpeed).Set("_DistortUV", new Vector4(m_Settings.DistortUV, 0, 0));
        if (m_Settings.OutlineDistortTexture != null)
            material.Set("_DistortTex", m_Settings.OutlineDistortTexture);

        // Through whatever stands before them: a silhouette has no depth.
        m_ScreenOutlineRT.Fit(view.Width, view.Height, repeats: true).Clear(default);
        gl.Disable(EnableCap.DepthTest);
        silhouette.Use();
        // The last component becomes the silhouette's alpha, 1 for covered pixels against the
        // cleared 0.
        silhouette.Set("_DrawObjectPassData", new Vector4(0, 0, 0, 1));
        view.DrawModels(silhouette, OutlineDistortEffect.S.renderingLayerMask);
        painter.Blit(m_ScreenOutlineRT.Texture, m_OutlineDistortRT.Fit(view.Width, view.Height, repeats: true), material, 0);
        // Pass 1 reads the outline by this name and not as its picture, so it must be set before
        // the last Blit, which passes 0 as its source.
        painter.SetGlobal("_OutlineDistortTex", m_OutlineDistortRT.Texture);
        // Blending starts only here, since pass 0 has to replace what its target held. The
        // outline's colour is already multiplied by its alpha.
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        painter.Blit(0, view.Film, material, 1);
        view.Restore();
    }

    public override void Dispose()
    {
        m_ScreenOutlineRT.Dispose();
        m_OutlineDistortRT.Dispose();
        silhouette.Dispose();
        base.Dispose();
    }
}
