/*
 * Tests the two singleton bases: TSingleton for plain objects, created under contention, and
 * TMonoSingleton for components that live on scene objects. For the latter it checks where they
 * are placed, that they outlast the scene, and when an existing one is adopted, replaced or
 * withheld.
 */
using System.Threading;
using System.Threading.Tasks;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class SingletonTests : GameTest
{
    sealed class Plain : TSingleton<Plain>
    {
        public static int Made;
        public Plain() => Interlocked.Increment(ref Made);
        /// <summary>
        /// S must already return this object during its own initialisation, so the instance has to
        /// be stored before the hook is called.
        /// </summary>
        public override void OnSingletonInit() => Assert.Same(this, S);
    }

    [TMonoSingleton("[Rig]/Both")]
    sealed class One : TMonoSingleton<One>;

    /// <summary>
    /// The same path as One on purpose: both components must end up on one scene object.
    /// </summary>
    [TMonoSingleton("[Rig]/Both")]
    sealed class Other : TMonoSingleton<Other>;

    sealed class Own : TMonoSingleton<Own>
    {
        public int Inits;
        public override void OnSingletonInit() => Inits++;
    }

    [Fact]
    public void Many_threads_get_one_plain_object()
    {
        // The counter is static and is set back so that only creations from here on count.
        Plain.Made = 0;
        var first = new Plain[16];
        Parallel.For(0, first.Length, i => first[i] = Plain.S);
        Assert.Equal(1, Plain.Made);
        Assert.All(first, plain => Assert.Same(Plain.S, plain));
        Assert.NotSame(first[0], Plain.ResetInstance());
    }

    [Fact]
    public void Scene_singletons_stand_on_their_path_and_last_for_ever()
    {
        var scene = Scenes.Open("Level");
        // The singletons are created while this scene is active, so without special care they
        // would vanish when it closes.
        Scenes.SetActive(scene);
        Assert.Same(One.S.Object, Other.S.Object);
        Assert.Equal("[Rig]", One.S.Transform.Parent!.Object.Name);
        Assert.Equal("Singleton of Own", Own.S.Object.Name);
        Scenes.Close(scene);
        Assert.True(One.S.Exists());
        Assert.Equal(1, Own.S.Inits);
    }

    [Fact]
    public void One_that_stands_in_a_scene_is_taken_and_a_destroyed_one_replaced()
    {
        var placed = new SceneObject("Placed").Add<Own>();
        // A component already standing in the scene is adopted, not doubled.
        Assert.Same(placed, Own.S);
        placed.Object.DestroyNow();
        Assert.NotSame(placed, Own.S);
        Own.S.Object.DestroyNow();
        // Once the application is quitting, a missing singleton is not made again and S returns
        // null.
        MonoSingleton.isApplicationQuit = true;
        Assert.Null(Own.S);
    }
}
