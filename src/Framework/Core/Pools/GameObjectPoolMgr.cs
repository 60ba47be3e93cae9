using Quillmar.Engine;

namespace Tolvane;

/// <summary>Pools of scene objects that last for ever, and groups of them for whoever wants his own.</summary>
[TMonoSingleton("[Tools]/PoolMgr")]
public sealed class GameObjectPoolMgr : TMonoSingleton<GameObjectPoolMgr>
{
    public GameObjectPoolGroup group { get; private set; } = null!;

    public override void OnSingletonInit() => group = CreatePoolGroup();

    public GameObjectPoolGroup CreatePoolGroup(IGameObjectPoolStrategy? strategy = null) => new(Transform, strategy);

    /// <summary>One that belongs to the caller alone.</summary>
    public GameObjectPool CreatePool(string poolName, SceneObject? prefab,
        int maxCount, int initCount, IGameObjectPoolStrategy? strategy = null)
    {
        var pool = new GameObjectPool();
        pool.InitPool(poolName, Transform, prefab, maxCount, initCount, strategy);
        return pool;
    }

    public void AddPool(string poolName, SceneObject? prefab, int maxCount, int initCount) =>
        group.AddPool(poolName, prefab, maxCount, initCount);
    public void RemovePool(string poolName, bool destroyPrefab) => group.RemovePool(poolName, destroyPrefab);
    public void RemoveAllPool(bool destroyPrefab) => group.RemoveAllPool(destroyPrefab);
    public SceneObject? Allocate(string poolName) => group.Allocate(poolName);
    public void Recycle(string poolName, SceneObject? instance) => group.Recycle(poolName, instance);
    public void Recycle(SceneObject instance) => group.Recycle(instance);
}
