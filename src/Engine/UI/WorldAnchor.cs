using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Something that hangs over the world: it is placed when all cameras stand where they will draw from.</summary>
public abstract class WorldAnchor : SceneComponent
{
    static readonly List<WorldAnchor> all = [];

    static WorldAnchor() => Statics.OnReset(all.Clear);

    protected internal override void OnEnabled() => all.Add(this);
    protected internal override void OnDisabled() => all.Remove(this);

    /// <summary>Called in every frame.</summary>
    protected abstract void Place();

    internal static void PlaceAll()
    {
        for (var i = 0; i < all.Count; i++)
            Guard.Run(all[i], static anchor => anchor.Place());
    }
}
