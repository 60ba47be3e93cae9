using System;
using System.Collections.Generic;

namespace Quillmar.Engine.Desktop;

/// <summary>How the materials that name it are drawn. Their numbers, vectors and textures are the inputs of its shaders.</summary>
public sealed record Surface(string Name, string Vertex, string Fragment)
{
    static readonly Dictionary<string, Surface> all = [];

    /// <summary>Drawn after all that is solid, from far to near, mixed with what lies behind.</summary>
    public bool IsTransparent { get; init; }

    public bool HasTwoSides { get; init; }

    /// <summary>Among solid ones, higher ones come later: what covers much of the picture should find it covered already.</summary>
    public int Order { get; init; }

    static Surface()
    {
        foreach (var surface in Surfaces.All)
            Add(surface);
    }

    public static void Add(Surface surface) => all[surface.Name] = surface;

    public static Surface Of(Material material)
    {
        if (all.TryGetValue(material.Shader, out var surface))
            return surface;
        EngineLog.Error($"No surface is called {material.Shader}; it is painted instead");
        return all[material.Shader] = all["Paint"];
    }
}
