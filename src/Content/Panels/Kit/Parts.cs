using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>The game's objects, by the boxes that they were made from.</summary>
public sealed class Parts
{
    readonly Dictionary<Box, SceneObject> things = [];

    /// <summary>In drawing order.</summary>
    public IReadOnlyDictionary<Box, SceneObject> All => things;

    public SceneObject this[Box box]
    {
        get => things[box];
        internal set => things[box] = value;
    }

    public RectTransform Place(Box box) => things[box].RectTransform;

    /// <summary>The control of that kind on the box.</summary>
    public T Get<T>(Box box) where T : SceneComponent => things[box].Get<T>()!;
}
