using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>A set of objects that come and go together. Several can be loaded beside each other.</summary>
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> Roots = [];

    public string Name { get; } = name;
    public IReadOnlyList<SceneObject> Objects => Roots;
    public bool IsLoaded { get; internal set; }

    internal void Join(SceneObject newcomer)
    {
        newcomer.Scene = this;
        Roots.Add(newcomer);
        newcomer.Refresh();
    }

    /// <summary>Takes in a finished object with all below it.</summary>
    internal void Adopt(SceneObject root)
    {
        root.Transform.SetScene(this);
        Roots.Add(root);
        root.Refresh();
    }

    internal void Leave(SceneObject leaver) => Roots.Remove(leaver);
}
