using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    /// <summary>Loads what the world shows again and again: goods, tags and arrows.</summary>
    public void LoadItemRes() { }

    /// <summary>Forgets it all, until it is loaded again.</summary>
    public void ResetLoadItemRes() { }

    /// <summary>The model of a piece of goods; the index is the kind of wood. None if there is no such model.</summary>
    public SceneObject? GetItemRes(ItemTypeEnum type, int extraIndex) =>
        TDItemConfTable.GetData((int)type)?.prefabs is { } names && (uint)extraIndex < names.Count ? Assets.Get<SceneObject>(names[extraIndex]) : null;

    /// <summary>A loaded template by name.</summary>
    public SceneObject? GetNameRes(string name) => Assets.Get<SceneObject>(name);
}
