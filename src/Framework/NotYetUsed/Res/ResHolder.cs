using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Keeps resources loaded for as long as the game runs. After adding, load its loader.</summary>
public sealed class ResHolder : TSingleton<ResHolder>
{
    readonly Dictionary<string, Material> m_ShaderMap = [];

    public ResLoader loader { get; } = ResLoader.Allocate("ResHolder");

    public void AddRes(string name) => loader.Add2Load(name);

    /// <summary>Loads the resources of these names; see <see cref="ShaderFinder"/>.</summary>
    public void LoadAllShader(IReadOnlyList<string>? names)
    {
        if (names is not { Count: > 0 })
            return;
        foreach (var name in names)
            loader.Add2Load(name, OnShaderLoadFinish);
        loader.LoadAsync();
    }

    void OnShaderLoadFinish(bool result, IRes res)
    {
        if (res.asset is Material shader)
            AddShader(shader);
    }

    /// <summary>The first of a name stays.</summary>
    public void AddShader(Material shader)
    {
        if (!m_ShaderMap.TryAdd(shader.Shader, shader))
            Log.w("Already all Shader:" + shader.Shader);
    }

    /// <summary>The one that was loaded, else the renderer's own of that name without any values.</summary>
    public Material FindShader(string name) => m_ShaderMap.GetValueOrDefault(name) ?? new(name);
}
