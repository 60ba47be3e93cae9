/*
 * Covers three ways of reusing objects: ObjectPool for plain ones, GameObjectPoolMgr for scene
 * objects found by pool name, and a single pool with the interface strategy, which hides by layer.
 * Each test allocates more than the pool may keep or returns something late, to show what becomes
 * of the surplus. The Resets counters tell whether a returned object was reset.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class PoolTests : GameTest
{
    sealed class Item : ICacheAble
    {
        public int Resets;
        public bool cacheFlag { get; set; }
        public void OnCacheReset() => Resets++;
    }

    sealed class Coin : PoolObjectComponent
    {
        public int Resets;
        public override void OnReset2Cache() => Resets++;
    }

    static readonly SceneObject template = Templates.Build(() =>
    {
        var coin = new SceneObject("Coin");
        coin.Add<Coin>();
        return coin;
    });

    [Fact]
    public void Plain_objects_go_round()
    {
        var pool = ObjectPool<Item>.S;
        pool.Init(5, 10);
        Assert.Equal(5, pool.currentCount);
        pool.maxCacheCount = 2;
        // Lowering the limit drops the surplus at once, from five to two.
        Assert.Equal(2, pool.currentCount);
        // The pool holds two, so the third has to be newly made.
        var (one, two, three) = (pool.Allocate(), pool.Allocate(), pool.Allocate());
        Assert.True(pool.Recycle(one));
        Assert.False(pool.Recycle(one));
        Assert.True(pool.Recycle(two));
        Assert.False(pool.Recycle(three));
        // The full pool turns the third away but has reset it all the same, so a false from
        // Recycle does not mean the object is untouched.
        Assert.Equal((1, 2), (three.Resets, pool.currentCount));
        // The last one returned comes out first.
        Assert.Same(two, pool.Allocate());

        pool.maxCreateCount = 1;
        Assert.Same(one, pool.Allocate());
        // The store is empty and the creation limit is used up, so callers must reckon with null.
        Assert.Null(pool.Allocate());
    }

    [Fact]
    public void Scene_objects_go_round()
    {
        var pools = GameObjectPoolMgr.S;
        pools.AddPool("coin", template, 2, 1);
        var coins = new[] { pools.Allocate("coin")!, pools.Allocate("coin")!, pools.Allocate("coin")! };
        Assert.False(coins[0].IsActive);
        foreach (var coin in coins)
        {
            // Allocated coins are still inactive under the pool's parent; they become active when
            // they leave it.
            coin.Transform.SetParent(null);
            Assert.True(coin.IsActive);
            pools.Recycle(coin);
        }
        Frames(1);
        // The pool keeps two, so the third coin is destroyed.
        Assert.Equal([true, true, false], [coins[0].Exists(), coins[1].Exists(), coins[2].Exists()]);
        Assert.False(coins[1].IsActive);
        pools.Recycle(coins[1]);
        ExpectLog("ERROR: objectpool Dup Recycle:coin");
        Assert.Same(coins[1], pools.Allocate("coin"));
        // The refused second return did not reset the coin again.
        Assert.Equal(1, coins[1].Get<Coin>()!.Resets);

        // Recycle finds the pool by the object's name, so a renamed object can no longer be
        // returned.
        coins[1].Name = "other";
        pools.Recycle(coins[1]);
        ExpectLog("Recycle Not Find Pool:other");
        pools.RemoveAllPool(destroyPrefab: true);
        Frames(1);
        Assert.False(coins[0].Exists());
        // Even with destroyPrefab set, a template made by Templates survives, which the other
        // tests rely on because they share it.
        Assert.True(template.Exists());
    }

    [Fact]
    public void A_pool_of_the_interface_changes_layers_only()
    {
        var pool = GameObjectPoolMgr.S.CreatePool("hint", template, 0, 1, UIPoolStrategy.S);
        var hint = pool.Allocate()!;
        Assert.Equal((LayerDefine.LAYER_UI, true), (hint.Layer, hint.IsActive));
        pool.Recycle(hint);
        // The object stays active and only moves to the hidden layer.
        Assert.Equal((LayerDefine.LAYER_HIDE_UI, true), (hint.Layer, hint.IsActive));

        // The panel closes before its last hint comes back.
        var late = pool.Allocate()!;
        late.Transform.SetParent(null);
        pool.RemoveAllObject(destroySelf: true, destroyPrefab: false);
        // The pool is already torn down, so a late return destroys the object instead of storing
        // it.
        pool.Recycle(late);
        Frames(1);
        Assert.False(late.Exists());
    }
}
