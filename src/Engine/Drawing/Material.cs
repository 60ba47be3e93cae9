using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>How a surface is drawn: the name of a shader and the values of its inputs.</summary>
public sealed class Material(string shader) : IShared
{
    readonly Dictionary<string, float> numbers = [];
    readonly Dictionary<string, Vector4> vectors = [];
    readonly Dictionary<string, Texture> textures = [];
    readonly Dictionary<string, Matrix4x4> matrices = [];

    /// <summary>The ordinary painted surface of models.</summary>
    public static readonly Material Paint = new("Paint");

    /// <summary>The same, but only within a rectangle: from "_MinX" to "_MaxX" and from "_MinY" to "_MaxY" in the world.</summary>
    public static readonly Material Framed = new("Framed");

    /// <summary>Blades that sway in the wind and make room for whoever stands at "_PlayerPos": nobody, until a copy is told.</summary>
    public static readonly Material Grass = new Material("Grass").Set("_PlayerPos", new Vector4(0, -1000, 0, 0));

    public string Shader { get; } = shader;

    /// <summary>To be read only; values are changed with Set.</summary>
    public Dictionary<string, float> Numbers => numbers;
    public Dictionary<string, Vector4> Vectors => vectors;
    public Dictionary<string, Texture> Textures => textures;
    public Dictionary<string, Matrix4x4> Matrices => matrices;

    /// <summary>Choose among the variants of the shader of a full-screen effect; those that it does not know mean nothing.</summary>
    public List<string> Keywords { get; } = [];

    public Material Set(string name, float value)
    {
        numbers[name] = value;
        return this;
    }

    public Material Set(string name, Vector4 value)
    {
        vectors[name] = value;
        return this;
    }

    public Material Set(string name, Matrix4x4 value)
    {
        matrices[name] = value;
        return this;
    }

    public Material SetKeyword(string keyword, bool isOn)
    {
        Keywords.Remove(keyword);
        if (isOn)
            Keywords.Add(keyword);
        return this;
    }

    public Material Set(string name, Vector3 value) => Set(name, new Vector4(value, 1));

    public Material Set(string name, Texture value)
    {
        textures[name] = value;
        return this;
    }

    public float GetNumber(string name, float otherwise = 0) => numbers.GetValueOrDefault(name, otherwise);
    public Vector4 GetVector(string name) => vectors.GetValueOrDefault(name);

    public Material Copy()
    {
        var copy = new Material(Shader);
        foreach (var (name, value) in numbers)
            copy.numbers[name] = value;
        foreach (var (name, value) in vectors)
            copy.vectors[name] = value;
        foreach (var (name, value) in textures)
            copy.textures[name] = value;
        foreach (var (name, value) in matrices)
            copy.matrices[name] = value;
        copy.Keywords.AddRange(Keywords);
        return copy;
    }
}
