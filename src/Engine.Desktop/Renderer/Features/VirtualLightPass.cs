/*
 * Sums the light of all lamps around the camera into one square map and leaves it bound for the
 * surfaces drawn later. Begin works out the matrix and publishes the map's coordinates in the
 * view's inputs; Draw uses that stored matrix, so Begin has to run first for the same view.
 */
using System;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Silk.NET.OpenGL;
using Shader = Quillmar.Engine.Desktop.Shader;
using Surface = Quillmar.Engine.Desktop.Surface;

namespace Game.Core.Rendering;

/// <summary>Draws all lamps from above into one map, in which lit surfaces look up what falls on them.</summary>
sealed class VirtualLightPass(GL gl, PipelineRendererFeature.Settings m_Setting) : RenderPass(PassPoint.BeforeOpaque)
{
    const string LightModeTag = "VirtualLight";

    const string Vertex = Surfaces.Bones + """
        uniform mat4 toMap;
        out vec2 at;
        flat out vec4 light;

        void main()
        {
            vec4 p = vec4(position, 1);
            at = position.xz;
            light = row(3);
            gl_Position = toMap * vec4(dot(row(0), p), dot(row(1), p), dot(row(2), p), 1);
        }
        """;

    /// <summary>
    /// The alpha's bits carry two 16-bit fractions, each scaled to 0 to 8: the high half is the
    /// exponent, the low half the slope. With slope 2 and exponent 2, a point at distance 0.75 gets
    /// (0.25 * 2)^2 = 0.25 of the light. The value is passed flat because blending packed bits
    /// between corners would garble them.
    /// </summary>
    const string Fragment = Surfaces.World + """
        in vec2 at;
        flat in vec4 light;
        layout(location = 0) out vec4 result;

        void main()
        {
            vec2 falloff = unpackUnorm2x16(floatBitsToUint(light.a)).yx * 8.0;
            result = vec4(light.rgb * lights.w * pow(clamp((1.0 - length(at)) * falloff.y, 0.0, 1.0), falloff.x), 1);
        }
        """;

    public static readonly Surface Surface = new("VirtualLight", Vertex, Fragment) { Tag = LightModeTag, HasTwoSides = true };

    readonly EffectTarget m_VirtualLightRT = new(gl);
    Matrix4x4 toMap;

    public override void Begin(View view)
    {
        // Half the covered width, which is at least 5: a range of 4 with a reach of 1 still gives
        // 2.5.
        var orthoSize = MathF.Max(m_Setting.VirtualLightRenderRange * view.Camera.Reach, 5) * 0.5f;
        OrthoCameraHelper.SetupProjection(view.Camera.Eye, orthoSize, (int)m_Setting.VirtualLightRTSize, true, out var projection,
            out var lookUp, out var coords);
        // Its first row is the one with the lowest z.
        toMap = lookUp * projection * Matrix4x4.CreateScale(1, -1, 1);
        view.inputs.Lights = coords with { W = Daylight.Current.Dusk };
    }

    public override void Draw(View view)
    {
        var size = (int)m_Setting.VirtualLightRTSize;
        m_VirtualLightRT.Fit(size, size, InternalFormat.Rgba16f).Clear(new(0, 0, 0, 1));
        var shader = view.Renderer.ShaderOf(Surface);
        shader.Use();
        shader.Set("toMap", toMap);
        view.Renderer.Forget();
        gl.Disable(EnableCap.DepthTest);
        // Overlapping lamps add up, and the half-float format keeps sums above 1.
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.One);
        view.DrawModels(tag: LightModeTag);
        gl.Disable(EnableCap.Blend);
        // Left bound on purpose: this pass runs before the opaque ones, which read the map from
        // this unit.
        gl.ActiveTexture(TextureUnit.Texture0 + Shader.LightsUnit);
        gl.BindTexture(TextureTarget.Texture2D, m_VirtualLightRT.Texture);
    }

    public override void Dispose() => m_VirtualLightRT.Dispose();
}
