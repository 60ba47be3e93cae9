using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A set of models, found by name.</summary>
public sealed class MeshHolder
{
    readonly Dictionary<string, Mesh> m_MeshMap = [];

    public bool isEmpty => m_MeshMap.Count == 0;

    public Mesh? Find(string name) => m_MeshMap.GetValueOrDefault(name);

    /// <summary>The first of a name stays.</summary>
    public void AddMesh(string name, Mesh mesh) => m_MeshMap.TryAdd(name, mesh);

    public void ClearAllMesh() => m_MeshMap.Clear();
}
