/*
 * Draws the models tagged AfterImage as see-through shells, after the transparent ones. Begin
 * hands the material from the settings to AfterImageEffect.S, even when it is null, and Draw then
 * does nothing. Otherwise Draw goes over the tagged models twice, first for depth alone and then
 * for colour.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Silk.NET.OpenGL;
using Surface = Quillmar.Engine.Desktop.Surface;

namespace Game.Core.Rendering;

/// <summary>Draws the copies that characters leave behind.</summary>
sealed class AfterImageEffectPass(PipelineRendererFeature.MegaEffectSettings m_Settings) : RenderPass(PassPoint.AfterTransparent)
{
    const string Tag = "AfterImage";

    /// <summary>
    /// Rows 0 to 2 carry the transform and row 3 the tint, so each copy brings its own colour.
    /// </summary>
    const string Vertex = Surfaces.Bones + """
        out vec3 place, normal;
        flat out vec4 tint;

        void main()
        {
            vec4 x = row(0), y = row(1), z = row(2), p = vec4(position, 1);
            place = vec3(dot(x, p), dot(y, p), dot(z, p));
            normal = vec3(dot(x.xyz, facing), dot(y.xyz, facing), dot(z.xyz, facing));
            tint = row(3);
            gl_Position = view * vec4(place, 1);
        }
        """;

    /// <summary>
    /// A tint alpha of 0.6 gives 0.3 where the surface faces the eye and 0.6 at the rim. The colour
    /// is already multiplied by alpha, as the blending in Draw expects.
    /// </summary>
    const string Fragment = Surfaces.World + """
        in vec3 place, normal;
        flat in vec4 tint;
        layout(location = 0) out vec4 result;

        void main()
        {
            // Denser at the rim, as if one looked through a shell.
            float rim = 1.0 - max(dot(normalize(normal), normalize(eye - place)), 0.0);
            float alpha = tint.a * (0.5 + 0.5 * rim);
            result = vec4(mix(tint.rgb, vec3(1), rim * rim * 0.35) * alpha, alpha);
        }
        """;

    public static readonly Surface Surface = new("AfterImage", Vertex, Fragment) { Tag = Tag };

    public override void Begin(View view) => AfterImageEffect.S.EffectMaterial = m_Settings.AfterImageMaterial;

    /// <summary>The parts of a body overlap, yet it is one thing: its depth is drawn first, and then only what lies in front.</summary>
    public override void Draw(View view)
    {
        if (m_Settings.AfterImageMaterial == null)
            return;
        var gl = view.GL;
        gl.Enable(EnableCap.PolygonOffsetFill);
        // The offset stays on for both draws. Without it in the second, the depths would no longer
        // agree with those of the first.
        gl.PolygonOffset(1, 4);
        gl.ColorMask(false, false, false, false);
        view.DrawModels(tag: Tag);
        gl.ColorMask(true, true, true, true);
        // The depth is complete by now; the colour draw only tests against it.
        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        view.DrawModels(tag: Tag);
        view.Restore();
    }
}
