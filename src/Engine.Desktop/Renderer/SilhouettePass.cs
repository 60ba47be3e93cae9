using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// Lays a pale shape over whatever hides a model that is <see cref="Renderer.NeverHidden"/>. Its dark rim tells it from pale leaves,
/// the shape itself from dark ones.
/// </summary>
sealed class SilhouettePass(GL gl) : RenderPass(PassPoint.AfterOpaque)
{
    /// <summary>What lies closer before it does not count as hiding it: a tool, the grass.</summary>
    const float Reach = 0.5f;
    const float Skin = 0.02f;

    /// <summary>How much remains of what lies in front.</summary>
    const float Remains = 0.5f, RemainsAtRim = 0.25f;

    /// <summary>How wide the rim is, in units.</summary>
    const float Rim = 0.07f;

    static readonly Vector3 pale = new(1, 0.96f, 0.86f), dark = new(0.27f, 0.13f, 0.16f);

    const string Vertex = Surfaces.Bones + """
        uniform float nearer, wider;

        void main()
        {
            vec4 p = vec4(position, 1);
            vec3 place = vec3(dot(row(0), p), dot(row(1), p), dot(row(2), p));
            place += normalize(vec3(dot(row(0).xyz, facing), dot(row(1).xyz, facing), dot(row(2).xyz, facing))) * wider;
            gl_Position = view * vec4(place + normalize(eye - place) * nearer, 1);
        }
        """;

    const string Fragment = Surfaces.Version + """
        layout(location = 0) out vec4 result;
        uniform vec3 color;
        uniform float alpha;

        void main() { result = vec4(color, alpha); }
        """;

    readonly Shader shader = new(gl, "Silhouette", Vertex, Fragment);

    /// <summary>
    /// The model's parts overlap, yet each pixel must be covered once: the film's alpha marks the shape, and covering wipes the mark.
    /// </summary>
    public override void Draw(View view)
    {
        view.Film.Bind();
        gl.DepthMask(false);
        gl.ColorMask(false, false, false, true);
        Lay(DepthFunction.Greater, Reach, RemainsAtRim, Rim);
        Lay(DepthFunction.Greater, Reach, Remains);
        // Where it is seen itself, nothing else hides it.
        Lay(DepthFunction.Lequal, Skin, 1);
        gl.ColorMask(true, true, true, true);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.OneMinusDstAlpha, BlendingFactor.DstAlpha, BlendingFactor.One, BlendingFactor.One);
        shader.Set("color", pale);
        Lay(DepthFunction.Greater, Reach, 1);
        shader.Set("color", dark);
        Lay(DepthFunction.Greater, Reach, 1, Rim);
        gl.Disable(EnableCap.Blend);
        gl.DepthMask(true);
        gl.DepthFunc(DepthFunction.Lequal);

        void Lay(DepthFunction where, float nearer, float alpha, float wider = 0)
        {
            shader.Use();
            shader.Set("nearer", nearer);
            shader.Set("wider", wider);
            shader.Set("alpha", alpha);
            gl.DepthFunc(where);
            view.DrawModels(shader, Renderer.NeverHidden);
        }
    }

    public override void Dispose()
    {
        shader.Dispose();
        base.Dispose();
    }
}
