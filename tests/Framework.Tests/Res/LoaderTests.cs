/*
 * Checks how loaders share resources: who is told about a load, when a load ends and when a
 * resource is freed. The usual path is Allocate, Add2Load, LoadAsync, some frames and
 * Recycle2Cache, while LoadSync answers within the call. Results go into heard, so the tests can
 * check their order as well, and ResMgr.S.totalResCount shows what is still held. The later tests
 * cover what builds on the loaders, such as the queue of tasks, sprite sets, meshes and shaders.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class LoaderTests : GameTest
{
    /// <summary>
    /// Records are equal by value, so the tests use Assert.Same where they mean the very same
    /// object.
    /// </summary>
    sealed record Tool(string Name);

    readonly List<string> heard = [];

    /// <summary>
    /// Names are registered without the "Resources/" that loaders put before them. Glow sets
    /// _Radium to 1, which tells it from the "Switch" shader found before loading.
    /// </summary>
    static LoaderTests()
    {
        Assets.Register("Loaded/Axe", () => new Tool("Axe"));
        Assets.Register("Loaded/Saw", () => new Tool("Saw"));
        Assets.Register("Loaded/Glow", () => new Material("Switch").Set("_Radium", 1));
    }

    void Hear(bool isSuccess, IRes res) => heard.Add($"{res.name} {isSuccess}");

    [Fact]
    public void Loaders_share_what_they_load_and_the_last_one_frees_it()
    {
        var (first, second) = (ResLoader.Allocate("first"), ResLoader.Allocate("second"));
        Assert.True(first.Add2Load("Resources/Loaded/Axe", Hear));
        // The same name twice in one loader gives two answers but only one resource.
        Assert.True(first.Add2Load("Resources/Loaded/Axe", Hear));
        second.Add2Load(["Resources/Loaded/Saw", "Resources/Loaded/Axe"]);
        first.LoadAsync(() => heard.Add("first"));
        second.LoadAsync(() => heard.Add("second"));
        // Without a frame nothing has been answered, not even for the loader that asked first.
        Assert.Empty(heard);
        Frames(3);
        Assert.Equal(["Resources/Loaded/Axe True", "Resources/Loaded/Axe True", "first", "second"], heard);
        var axe = ResMgr.S.GetAsset<Tool>("Resources/Loaded/Axe");
        Assert.Equal("Axe", axe!.Name);
        Assert.Same(axe, first.LoadSync("Resources/Loaded/Axe"));

        first.Recycle2Cache();
        Frames(1);
        // Both resources stay, because the second loader holds Saw and Axe.
        Assert.Equal((2, 1), (ResMgr.S.totalResCount, ResLoader.activeResLoaderCount));
        // This was the last hold on Axe, so it goes, while Saw remains.
        second.ReleaseRes("Resources/Loaded/Axe");
        Frames(1);
        Assert.Null(ResMgr.S.GetRes("Resources/Loaded/Axe", false));
        Assert.Equal(1, ResMgr.S.totalResCount);
    }

    [Fact]
    public void What_is_ready_answers_at_once()
    {
        var loader = ResLoader.Allocate("ready");
        Assert.NotNull(loader.LoadSync<Tool>("Resources/Loaded/Axe"));
        loader.Add2Load("Resources/Loaded/Axe", Hear);
        loader.LoadAsync(() => heard.Add("all"));
        // No frame has passed since LoadAsync: what is loaded already answers within the call.
        Assert.Equal(["Resources/Loaded/Axe True", "all"], heard);
        Assert.Equal(1, loader.progress);
    }

    [Fact]
    public void Who_cannot_wait_finishes_a_load_that_runs()
    {
        var (patient, hasty) = (ResLoader.Allocate("patient"), ResLoader.Allocate("hasty"));
        patient.Add2Load("Resources/Loaded/Saw", Hear);
        patient.LoadAsync(() => heard.Add("all"));
        // LoadSync completes the resource that the other loader is waiting for, so that loader's
        // callbacks run inside this call.
        Assert.NotNull(hasty.LoadSync<Tool>("Resources/Loaded/Saw"));
        Assert.Equal(["Resources/Loaded/Saw True", "all"], heard);
        patient.Recycle2Cache();
        hasty.Recycle2Cache();
        // The load that was started earlier gets time to end. It must neither answer again nor
        // bring the resource back.
        Frames(3);
        Assert.Equal((2, 0), (heard.Count, ResMgr.S.totalResCount));
        // Nothing of it comes to light under the next name.
        ResLoader.Allocate("next").Add2Load("Resources/Loaded/Axe");
        // Add2Load alone loads nothing, so there is no asset yet.
        Assert.Null(ResMgr.S.GetAsset<Tool>("Resources/Loaded/Axe"));
    }

    [Fact]
    public void A_failure_ends_the_load_too_and_can_be_tried_again()
    {
        var loader = ResLoader.Allocate("failing");
        // The second round goes exactly like the first, so a failed resource doesn't block a new
        // attempt under the same name.
        for (var i = 0; i < 2; i++)
        {
            loader.Add2Load("Resources/Loaded/Nothing", Hear);
            loader.LoadAsync(() => heard.Add("all"));
            Frames(3);
            ExpectLog("Failed to Load Asset From Resources:Loaded/Nothing");
            Assert.Equal(["Resources/Loaded/Nothing False", "all"], heard);
            heard.Clear();
        }
        Assert.False(loader.IsAllResLoadSuccess());
        // An empty name is refused at once with false and a log entry.
        Assert.False(loader.Add2Load("", Hear));
        ExpectLog("Res Name Is Null.");
    }

    [Fact]
    public void Who_lets_go_hears_nothing_any_more()
    {
        var (gone, other) = (ResLoader.Allocate("gone"), ResLoader.Allocate("other"));
        gone.Add2Load("Resources/Loaded/Axe", Hear);
        gone.Add2Load("Resources/Loaded/Saw", Hear);
        other.Add2Load("Resources/Loaded/Saw");
        gone.LoadAsync(() => heard.Add("gone"));
        other.LoadAsync(() => heard.Add("other"));
        // Comes after LoadAsync but before any frame, so both loads are still running.
        gone.Recycle2Cache();
        Frames(3);
        Assert.Equal(["other"], heard);
        // Saw is kept by the other loader. Axe had no other holder and is freed.
        Assert.Equal(1, ResMgr.S.totalResCount);
    }

    [Fact]
    public void Releasing_the_last_load_that_runs_ends_the_wait()
    {
        var loader = ResLoader.Allocate("impatient");
        loader.Add2Load("Resources/Loaded/Axe");
        loader.LoadAsync(() => heard.Add("all"));
        // Nothing is left to wait for, so the final callback runs within this call and not in a
        // later frame.
        loader.ReleaseRes("Resources/Loaded/Axe");
        Assert.Equal(["all"], heard);
        Frames(3);
        Assert.Equal(0, ResMgr.S.totalResCount);
    }

    /// <summary>
    /// A name with no known prefix, such as the plain "Axe", becomes an AddressableRes.
    /// </summary>
    [Theory]
    [InlineData("Resources/Loaded/Axe", typeof(InternalRes))]
    [InlineData("NetImage:http://127.0.0.1/a.png", typeof(NetImageRes))]
    [InlineData("NetText:http://127.0.0.1/a.txt", typeof(NetTextRes))]
    [InlineData("HotUpdateRes:pack", typeof(HotUpdateRes))]
    [InlineData("LocalMusic:song.wav", typeof(LocalAudioRes))]
    [InlineData("ResAddressable/Axe", typeof(AddressableRes))]
    [InlineData("Axe", typeof(AddressableRes))]
    [InlineData("Resources/Mine/Axe", typeof(NetTextRes))]
    public void The_name_tells_the_kind(string name, Type kind)
    {
        // This prefix begins with "Resources/" too, so "Resources/Mine/Axe" fits both. The one
        // registered here has to win.
        ResFactory.RegisterResCreate("Resources/Mine/", NetTextRes.Allocate);
        Assert.IsType(kind, ResFactory.Create(name));
    }

    /// <summary>
    /// The coroutine ends at once, but the task keeps its place until finishCallback is called. The
    /// test does that through End, and so decides when a place becomes free.
    /// </summary>
    sealed class Task(int number, List<int> started) : IEnumeratorTask
    {
        /// <summary>
        /// Does nothing until the task has started and put the real callback here.
        /// </summary>
        public Action End = () => { };

        public IEnumerator StartIEnumeratorTask(Action finishCallback)
        {
            started.Add(number);
            End = finishCallback;
            yield break;
        }
    }

    [Fact]
    public void At_most_eight_tasks_run_at_once()
    {
        var started = new List<int>();
        var tasks = new List<Task>();
        for (var i = 1; i <= 10; i++)
        {
            tasks.Add(new(i, started));
            ResMgr.S.PostIEnumeratorTask(tasks[^1]);
        }
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8], started);
        // The list counts from 0, so this is task 4. Its end lets the ninth start at once, and the
        // next end lets in the tenth.
        tasks[3].End();
        Assert.Equal(9, started[^1]);
        tasks[0].End();
        Assert.Equal(10, started[^1]);
    }

    [Fact]
    public void Sets_of_pictures_are_loaded_once_and_asked_for_again_after_a_failure()
    {
        var sets = new List<SpritesData?>();
        for (var i = 0; i < 2; i++)
        {
            SpriteAtlasLoader.S.RequestAtlas("Resources/Loaded/Icons", sets.Add);
            SpriteAtlasLoader.S.RequestAtlas("Resources/Loaded/Icons", sets.Add);
            Frames(3);
            // Expects 0 in the first round and 2 in the second. Requests that failed aren't
            // answered later, or there would be 4.
            Assert.Equal(i * 2, sets.Count);
            if (i > 0)
                continue;
            ExpectLog("Load Atlas Failed:Resources/Loaded/Icons");
            // Registered only after the first failure, so that the second round succeeds.
            Assets.Register("Loaded/Icons", () => new SpritesData());
        }
        SpriteAtlasLoader.S.RequestAtlas("Resources/Loaded/Icons", sets.Add);
        Assert.Equal(3, sets.Count);
        // One release is enough, although the set was requested several times.
        SpriteAtlasLoader.S.ReleaseAtlas("Resources/Loaded/Icons");
        Frames(1);
        Assert.Equal(0, ResMgr.S.totalResCount);
    }

    [Fact]
    public void A_model_is_exchanged_when_the_new_one_is_there()
    {
        // Assets.Get below has to return the same holder that the loader received, since the
        // meshes are compared as objects.
        Assets.Register("Loaded/Meshes", () =>
        {
            var holder = new MeshHolder();
            holder.AddMesh("log", new([], []));
            holder.AddMesh("plank", new([], []));
            return holder;
        });
        var old = new Mesh([], [1]);
        var thing = new SceneObject("Thing").Add<MeshRenderer>();
        thing.Mesh = old;
        var updater = thing.Object.Add<MeshUpdater>();
        updater.SetMesh("Resources/Loaded/No meshes", "log");
        Frames(3);
        ExpectLog("Failed to Load Asset From Resources:Loaded/No meshes");
        updater.SetMesh("Resources/Loaded/Meshes", "log");
        // Neither the failed request nor the one still running has touched the old mesh, so the
        // object is never without one.
        Assert.Same(old, thing.Mesh);
        Frames(3);
        var holder = Assets.Get<MeshHolder>("Loaded/Meshes")!;
        Assert.Same(holder.Find("log"), thing.Mesh);
        // The holder is loaded by now, so the other mesh is set without a frame.
        updater.SetMesh("Resources/Loaded/Meshes", "plank");
        Assert.Same(holder.Find("plank"), thing.Mesh);
        // Destroying the object also gives up its hold on the meshes.
        thing.Object.Destroy();
        Frames(2);
        Assert.Equal(0, ResMgr.S.totalResCount);
    }

    [Fact]
    public void Shaders_are_found_once_they_are_loaded()
    {
        Assert.Null(ShaderFinder.FindShaderByFileName("Resources/Loaded/Glow"));
        ExpectLog("Not Find Shader:Resources/Loaded/Glow");
        Assert.Equal(0, ShaderFinder.FindShader("Switch").GetNumber("_Radium"));
        // Axe is a Tool and not a Material. It doesn't keep Glow, in the same list, from being
        // found.
        ResHolder.S.LoadAllShader(["Resources/Loaded/Glow", "Resources/Loaded/Axe"]);
        Frames(3);
        Assert.Equal(1, ShaderFinder.FindShader("Switch").GetNumber("_Radium"));
        Assert.Same(ShaderFinder.FindShader("Switch"), ShaderFinder.FindShaderByFileName("Resources/Loaded/Glow"));
    }
}
