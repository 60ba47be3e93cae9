using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Models that come and go all the time (goods, coins, trucks, effects) and are used again and again. It never hands out
/// one that was destroyed meanwhile.
/// </summary>
public static class ModelPool
{
    static readonly Dictionary<SceneObject, GameObjectPool> pools = [];

    static ModelPool() => Statics.OnReset(pools.Clear);

    /// <summary>Switched on, placed below the parent as its template is; without one it belongs to the active scene.</summary>
    public static SceneObject Take(SceneObject template, Transform? parent = null)
    {
        if (!pools.TryGetValue(template, out var pool))
            pools.Add(template, pool = Open(template));
        var model = pool.Allocate()!;
        model.GetOrAdd<PooledModel>().Home = pool;
        if (parent != null)
            model.Transform.SetParent(parent, keepPlace: false);
        else
            Scenes.Move(model, Scenes.Active);
        return model;
    }

    static GameObjectPool Open(SceneObject template)
    {
        var pool = new GameObjectPool();
        pool.InitPool(template.Name, null, template, maxCount: -1, initCount: 0);
        Scenes.KeepForever(pool.root!);
        return pool;
    }

    /// <summary>Ends its tweens; one that lies there already stays. Next time it stands as its template does again.</summary>
    /// <param name="keepsScale">It comes back as large as it is now.</param>
    public static void GiveBack(SceneObject? model, bool keepsScale = false)
    {
        if (!model.Exists() || model.Get<PooledModel>() is not { Home: { } home } pooled)
            return;
        Tweens.Kill(model);
        pooled.Home = null;
        home.Recycle(model);
        var template = home.prefab!.Transform;
        (model.Transform.LocalPosition, model.Transform.LocalRotation) = (template.LocalPosition, template.LocalRotation);
        if (!keepsScale)
            model.Transform.LocalScale = template.LocalScale;
    }

    /// <summary>Knows where a model comes from; with none it lies there already.</summary>
    sealed class PooledModel : SceneComponent
    {
        public GameObjectPool? Home;
    }
}
