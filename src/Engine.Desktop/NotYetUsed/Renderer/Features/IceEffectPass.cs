/*
 * Draws chosen models once more with an ice shader, blended over the picture. Draw builds the
 * shader on first use, applies the ice material and draws what passes both the mask of IceEffect.S
 * and the layer mask of the settings. In the shader, cracks appear where the nearest and second
 * nearest of the points scattered in 27 neighbouring cells are almost equally far away; frost
 * depends on how far the normal points up, and the rim on the angle to the eye.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Silk.NET.OpenGL;
using Shader = Quillmar.Engine.Desktop.Shader;

namespace Game.Core.Rendering;

/// <summary>Covers chosen models with ice.</summary>
sealed class IceEffectPass(GL gl, PipelineRendererFeature.MegaEffectSettings m_Settings) : RenderPass(PassPoint.AfterTransparent)
{
    /// <summary>
    /// Frost gathers on top and at the rims; between them the model shows through, under cracks that stay where they are.
    /// </summary>
    const string Fragment = Surfaces.Light + """
        in vec3 place, normal, tone;
        in float gloss;
        uniform vec4 _IceColor;
        layout(location = 0) out vec4 result;

        vec3 chance(vec3 p) { return fract(sin(p * mat3(127.1, 311.7, 74.7, 269.5, 183.3, 246.1, 113.5, 271.9, 124.6)) * 43758.5453); }

        float crack(vec3 p)
        {
            float first = 8.0, second = 8.0;
            for (int i = 0; i < 27; i++)
            {
                vec3 cell = floor(p) + vec3(i % 3, i / 3 % 3, i / 9) - 1.0;
                float away = distance(p, cell + chance(cell));
                if (away < first) { second = first; first = away; } else second = min(second, away);
            }
            return 1.0 - smoothstep(0.0, 0.09, second - first);
        }

        void main()
        {
            vec3 n = normalize(normal), toEye = normalize(eye - place);
            float edge = 1.0 - max(dot(n, toEye), 0.0), rim = edge * edge, frost = smoothstep(0.35, 0.95, n.y);
            float lines = crack(place * 2.2);
            vec3 color = mix(_IceColor.rgb, vec3(0.96, 0.99, 1.0), clamp(frost * 0.8 + rim + lines * 0.5, 0.0, 1.0));
            float shine = pow(max(dot(n, normalize(toEye + sun)), 0.0), 60.0);
            float alpha = clamp(_IceColor.a + 0.4 * frost + 0.5 * rim + 0.25 * lines + shine, 0.0, 1.0);
            result = vec4(min(lit(pow(color, vec3(2.2)), n, 0.9, place) + shine, 1.0) * alpha, alpha);
        }
        """;

    /// <summary>
    /// Stays null until the first Draw that finds an ice material.
    /// </summary>
    Shader? shader;

    public override void Draw(View view)
    {
        if (m_Settings.IceMaterial == null)
            return;
        shader ??= new(gl, "Ice", Surfaces.ModelVertex, Fragment);
        // Use comes before Apply, because plain OpenGL uniform calls reach the program in use.
        shader.Use();
        view.Renderer.Apply(m_Settings.IceMaterial, shader);
        gl.Enable(EnableCap.Blend);
        // The shader has already multiplied its colour by alpha, so the source counts in full.
        // With _IceColor.a = 0.3, a plain spot keeps 0.7 of what is behind it; full frost adds 0.4
        // and leaves 0.3.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Enable(EnableCap.PolygonOffsetFill);
        // Negative values pull the ice towards the viewer. It covers the very triangles of the
        // model, and at equal depth the two would flicker.
        gl.PolygonOffset(-1, -2);
        view.DrawModels(shader, IceEffect.S.renderingLayerMask, layers: m_Settings.IceLayerMask);
        view.Restore();
    }

    public override void Dispose()
    {
        shader?.Dispose();
        base.Dispose();
    }
}
