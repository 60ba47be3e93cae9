using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Clones of any template, used again and again. One that was given back is no longer moved by any tween and has its size
/// again; its place and its parent are the next user's business.
/// </summary>
public static class Clones
{
    static readonly Dictionary<SceneObject, GameObjectPool> pools = [];
    static readonly HashSet<Origin> used = [];

    static Clones() => Statics.OnReset(() =>
    {
        pools.Clear();
        used.Clear();
    });

    /// <summary>Without a parent it belongs to the active scene, and ends with it.</summary>
    public static SceneObject Take(SceneObject template, Transform? parent = null)
    {
        var clone = PoolOf(template).Allocate()!;
        var origin = clone.GetOrAdd<Origin>();
        origin.Template = template;
        used.Add(origin);
        if (parent != null)
            clone.Transform.SetParent(parent, keepPlace: false);
        else
            Scenes.Move(clone, Scenes.Active);
        return clone;
    }

    static GameObjectPool PoolOf(SceneObject template)
    {
        if (pools.TryGetValue(template, out var known))
            return known;
        // Templates that stood in a world ended with it.
        foreach (var (gone, pool) in pools.Where(pool => pool.Key.IsDestroyed).ToArray())
        {
            pool.RemoveAllObject(destroySelf: true, destroyPrefab: false);
            pools.Remove(gone);
        }
        return pools[template] = GameObjectPoolMgr.S.CreatePool(template.Name, template, maxCount: 0, initCount: 0);
    }

    /// <summary>What did not come from here, or has lost its template, is destroyed. Giving back twice does no harm.</summary>
    /// <param name="keepsSize">It comes back as large as it is now.</param>
    public static void GiveBack(SceneObject? clone, bool keepsSize = false)
    {
        var origin = clone.Exists() ? clone.Get<Origin>() : null;
        if (!clone.Exists() || origin != null && !used.Remove(origin))
            return;
        Tweens.Kill(clone);
        if (origin == null || !pools.TryGetValue(origin.Template, out var pool))
        {
            clone.Destroy();
            return;
        }
        var size = keepsSize ? clone.Transform.LocalScale : origin.Template.Transform.LocalScale;
        pool.Recycle(clone);
        clone.Transform.LocalScale = size;
    }

    /// <summary>With all others of the same template. False if it did not come from here.</summary>
    public static bool GiveBackAll(SceneObject clone)
    {
        if (clone.Get<Origin>() is not { } origin || !pools.ContainsKey(origin.Template))
            return false;
        foreach (var other in used.Where(other => other.Template == origin.Template).ToArray())
            GiveBack(other.Object);
        return true;
    }

    /// <summary>Lets go of all that lies unused, where no other clone of the template is in use.</summary>
    public static void ForgetUnused()
    {
        foreach (var (template, pool) in pools.Where(pool => !used.Any(origin => origin.Template == pool.Key)).ToArray())
        {
            pool.RemoveAllObject(destroySelf: true, destroyPrefab: false);
            pools.Remove(template);
        }
    }

    sealed class Origin : SceneComponent
    {
        public SceneObject Template = null!;

        protected override void OnDestroyed() => used.Remove(this);
    }
}
