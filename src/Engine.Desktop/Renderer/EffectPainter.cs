using System;
using System.Collections.Generic;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// The shader of a full-screen effect: what its passes share, their own parts, and the keywords of which each combination is a
/// variant. A variant is compiled when it is first wanted.
/// </summary>
public sealed record EffectShader(string Name, string Common, string[] Passes)
{
    public string[] Keywords { get; init; } = [];
}

/// <summary>Draws full-screen effects. Values and textures that are set here can be read by all of them.</summary>
public sealed class EffectPainter(WorldRenderer renderer) : IDisposable
{
    /// <summary>The picture that is worked on is called "picture", its places "uv".</summary>
    public const string Start = Surfaces.Light + """
        in vec2 uv;
        uniform sampler2D picture, _CameraDepthTexture, _CameraNormalsTexture;
        uniform vec4 _UVToView;
        uniform mat4 _WorldToCameraMatrix;
        layout(location = 0) out vec4 result;

        // Along the view, in units.
        float distanceOf(float depth) { return nearPlane * farPlane / (farPlane - depth * (farPlane - nearPlane)); }
        float distanceAt(vec2 at) { return distanceOf(textureLod(_CameraDepthTexture, at, 0.0).r); }
        // The middle of a pixel of the picture: between two of them, chance would decide whose depth is read.
        vec2 middleOf(vec2 at)
        {
            vec2 size = vec2(textureSize(_CameraDepthTexture, 0));
            return (clamp(floor(at * size + 0.25), vec2(0), size - 1.0) + 0.5) / size;
        }
        // Places as the camera sees them: x to the right, y up, z ahead.
        vec3 placeOf(vec2 at, float d) { return vec3((vec2(at.x, 1.0 - at.y) * _UVToView.xy + _UVToView.zw) * d, d); }
        vec3 placeAt(vec2 at) { at = middleOf(at); return placeOf(at, distanceAt(at)); }
        vec3 facingFromDepth(vec2 at, vec3 p)
        {
            vec2 t = 1.0 / vec2(textureSize(_CameraDepthTexture, 0));
            // On each axis the nearer neighbour lies on the same surface. The outermost pixels have only one.
            vec3 r = placeAt(at + vec2(t.x, 0)) - p, l = p - placeAt(at - vec2(t.x, 0)), u = placeAt(at + vec2(0, t.y)) - p,
                d = p - placeAt(at - vec2(0, t.y));
            bool isRight = at.x + t.x < 1.0 && (at.x < t.x || abs(r.z) < abs(l.z)),
                isUp = at.y + t.y < 1.0 && (at.y < t.y || abs(u.z) < abs(d.z));
            vec3 n = cross(isUp ? u : d, isRight ? r : l);
            return normalize(dot(n, p) > 0.0 ? -n : n);
        }
        vec3 facingFromNormals(vec2 at)
        {
            return normalize(mat3(_WorldToCameraMatrix) * (textureLod(_CameraNormalsTexture, at, 0.0).xyz * 2.0 - 1.0));
        }
        float noiseAt(vec2 pixel) { return fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715)))); }
        float brightness(vec3 color) { return dot(color, vec3(0.2126, 0.7152, 0.0722)); }

        """;

    readonly GL gl = renderer.GL;
    readonly Dictionary<(string Shader, int Pass, int Variant), Shader> shaders = [];
    readonly Dictionary<string, Vector4> vectors = [];
    readonly Dictionary<string, uint> textures = [];
    readonly HashSet<string> missing = [];

    public void SetGlobal(string name, Vector4 value) => vectors[name] = value;
    public void SetGlobal(string name, uint texture) => textures[name] = texture;

    /// <summary>For the next camera. Textures of the last one may be gone, since each has the size of its picture.</summary>
    internal void Begin() => textures.Clear();

    /// <summary>Makes the depth of what has been drawn so far readable, and the facing of its surfaces.</summary>
    public void PublishDepth(View view, bool withNormals = false)
    {
        view.Film.Resolve(color: false, depth: true, withNormals);
        SetGlobal("_CameraDepthTexture", view.Film.Depth);
        if (withNormals)
            SetGlobal("_CameraNormalsTexture", view.Film.Normals);
    }

    /// <summary>None without the shader; that is logged once.</summary>
    public Material? GetMaterial(string? shader)
    {
        if (shader != null && EffectShaders.All.ContainsKey(shader))
            return new(shader);
        if (missing.Add(shader ?? ""))
            EngineLog.Error("Missing shader in PostProcessFeatureData");
        return null;
    }

    /// <summary>Fills the destination, by a pass of the material's shader. Its blending is as it was set.</summary>
    public void Blit(uint source, IDrawn destination, Material material, int pass)
    {
        destination.Bind();
        Fill(source, material, pass);
    }

    /// <summary>Fills what is bound.</summary>
    public void Fill(uint source, Material material, int pass)
    {
        var shader = ShaderOf(material, pass);
        renderer.Forget();
        shader.Use();
        foreach (var (name, value) in vectors)
            shader.Set(name, value);
        foreach (var (name, value) in material.Numbers)
            shader.Set(name, value);
        foreach (var (name, value) in material.Vectors)
            shader.Set(name, value);
        foreach (var (name, value) in material.Matrices)
            shader.Set(name, value);
        var unit = Shader.FirstFreeUnit;
        Give("picture", source);
        foreach (var (name, texture) in material.Textures)
            Give(name, renderer.Textures.Of(texture));
        foreach (var (name, texture) in textures)
            Give(name, texture);
        gl.Disable(EnableCap.DepthTest);
        renderer.Fill(shader);

        void Give(string name, uint texture)
        {
            if (shader.Place(name) < 0)
                return;
            shader.Set(name, unit);
            gl.ActiveTexture(TextureUnit.Texture0 + unit++);
            gl.BindTexture(TextureTarget.Texture2D, texture);
        }
    }

    /// <summary>A plain copy.</summary>
    public void Blit(uint source, IDrawn destination)
    {
        destination.Bind();
        renderer.Forget();
        renderer.Copy(source);
    }

    Shader ShaderOf(Material material, int pass)
    {
        var (effect, variant) = (EffectShaders.All[material.Shader], 0);
        foreach (var keyword in material.Keywords)
            if (Array.IndexOf(effect.Keywords, keyword) is >= 0 and var bit)
                variant |= 1 << bit;
        var key = (material.Shader, pass, variant);
        if (shaders.TryGetValue(key, out var shader))
            return shader;
        var defines = "";
        for (var bit = 0; bit < effect.Keywords.Length; bit++)
            if ((variant >> bit & 1) != 0)
                defines += $"#define {effect.Keywords[bit]}\n";
        var source = Start.Insert(Surfaces.Version.Length, defines) + effect.Common + effect.Passes[pass];
        return shaders[key] = new(gl, $"{effect.Name} {pass}", Surfaces.ScreenVertex, source);
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values)
            shader.Dispose();
        shaders.Clear();
    }
}
