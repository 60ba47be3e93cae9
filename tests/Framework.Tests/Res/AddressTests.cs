/*
 * Checks loading by address or label: assets, instances and scenes arrive in a later frame, and
 * callbacks report the result and whether it succeeded. The static constructor registers the
 * factories once for the class, so the asset registry is shared by the tests and may hold objects
 * made by an earlier one. Ask writes answers to a list and Heard empties it, which lets a test
 * tell an answer given at once from one that needs a frame.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class AddressTests : GameTest
{
    sealed class Wood(string name)
    {
        public string Name { get; } = name;
    }

    /// <summary>
    /// Numbers the oaks as they are made, so a name shows whether the factory ran again.
    /// </summary>
    static int made;

    readonly List<string> heard = [];

    static AddressTests()
    {
        Assets.Register("Addressed Oak", () => new Wood($"Oak {++made}"));
        Assets.Register("Addressed Tree", () => new SceneObject("Tree"));
        // This address exists but its factory throws, unlike an address that was not registered.
        Assets.Register<Wood>("Addressed Ash", () => throw new InvalidOperationException("burnt"));
        Assets.Register("Addressed Forest", () => new SceneObject("Forest"));
        Assets.Label("Addressed things", "Addressed Oak", "Addressed Tree");
    }

    void Ask<T>(string address, string who, bool retry = false) where T : class =>
        AddressableResMgr.S.LoadAssetAsyncByName<T>(address,
            (asset, isSuccess) => heard.Add($"{who} {(asset as Wood)?.Name ?? asset?.ToString() ?? "none"} {isSuccess}"), retry);

    string Heard()
    {
        var all = string.Join(", ", heard);
        heard.Clear();
        return all;
    }

    [Fact]
    public void An_address_is_loaded_once_for_all_and_answers_at_once_afterwards()
    {
        // Another test may have loaded the oak already. Both the counter and the held object are
        // reset, so the next load makes Oak 1.
        made = 0;
        Assets.Release<Wood>("Addressed Oak");
        Ask<Wood>("Addressed Oak", "a");
        Ask<Wood>("Addressed Oak", "b");
        // Asking for the wrong type gets null, yet counts as a success because the address itself
        // was loaded.
        Ask<Picture>("Addressed Oak", "c");
        Assert.Equal("", Heard());
        // Whoever waits is answered even if somebody releases the address.
        AddressableResMgr.S.ReleaseCachedAssetByName("Addressed Oak");
        Frames(1);
        Assert.Equal("a Oak 1 True, b Oak 1 True, c none True", Heard());

        Ask<Wood>("Addressed Oak", "d");
        // The release above made the manager forget the address, so d has to wait a frame again.
        // The name is still Oak 1 for e below: the factory did not run a second time.
        Assert.Equal("", Heard());
        Frames(1);
        Heard();
        Ask<Wood>("Addressed Oak", "e");
        Assert.Equal("e Oak 1 True", Heard());
    }

    [Fact]
    public void A_picture_and_a_template_can_share_an_address()
    {
        Assets.Register("Addressed Oak", () => new SceneObject("Template"));
        Ask<Wood>("Addressed Oak", "a");
        Ask<SceneObject>("Addressed Oak", "b");
        Frames(1);
        // The number of the oak depends on which tests ran before, so the pattern accepts any one
        // character there.
        Assert.Matches("^a Oak . True, b Template True$", Heard());
    }

    [Theory]
    [InlineData("Addressed Nothing", false)]
    [InlineData("Addressed Ash", true)]
    public void A_failure_is_remembered_until_another_try(string address, bool isAvailable)
    {
        Ask<Wood>(address, "a");
        Frames(1);
        ExpectLog("Failed to load asset at address: " + address);
        Ask<Wood>(address, "b");
        // No frame passes after b asks: the failure is remembered and answered at once, whereas
        // retry makes c wait for a new attempt.
        Assert.Equal("a none False, b none False", Heard());

        Ask<Wood>(address, "c", retry: true);
        Assert.Equal("", Heard());
        Frames(1);
        ExpectLog("Failed to load asset at address: " + address);
        Assert.Equal("c none False", Heard());
        // Availability asks only whether the address is known, so the burnt ash counts as there
        // although it cannot be made.
        AddressableResMgr.S.CheckResAvailable(address, isThere => Assert.Equal(isAvailable, isThere));
        Frames(1);
    }

    [Fact]
    public void Instances_arrive_in_a_later_frame()
    {
        SceneObject? tree = null;
        AddressableResMgr.S.InstantiateAsync(new AssetReference("Addressed Tree"),
            (instance, isSuccess) => tree = isSuccess ? instance : null);
        Assert.Null(tree);
        Frames(1);
        Assert.Equal(Scenes.Active, tree!.Scene);
        tree.Add<AddressableGameObjectSelfCleaner>();
        AddressableResMgr.S.ReleaseInstanceByGameObject(tree);
        Frames(1);
        Assert.False(tree.Exists());
    }

    [Fact]
    public void Scenes_stand_beside_each_other()
    {
        Scene? forest = null;
        bool? isUnloaded = null;
        AddressableResMgr.S.LoadSceneAsync("Addressed Forest", (scene, _) => forest = scene, LoadMode.Additive, activateOnLoad: false);
        Frames(1);
        // Loaded beside the others without being activated, the scene neither becomes the active
        // one nor lets its objects be found until they are switched on.
        Assert.Equal(Scenes.Lasting, Scenes.Active);
        Assert.Null(Scenes.FindObject("Forest(Clone)"));
        forest!.Objects[0].SetActive(true);
        Assert.Equal(forest, Scenes.FindObject("Forest(Clone)")!.Scene);

        // The default mode replaces what was loaded, so the forest is gone after this. That is why
        // unloading it further down reports failure.
        var next = AddressableResMgr.S.LoadSceneAsync("Addressed Tree");
        Frames(1);
        Assert.False(forest.IsLoaded);
        Assert.Equal(next.Result, Scenes.Active);
        AddressableResMgr.S.UnloadSceneAsync(next, isSuccess => isUnloaded = isSuccess);
        Frames(1);
        Assert.True(isUnloaded);
        AddressableResMgr.S.UnloadSceneAsync(forest, isSuccess => isUnloaded = isSuccess);
        Frames(1);
        Assert.False(isUnloaded);
        ExpectLog("Failed to unload scene at address: Addressed Forest");
    }

    [Fact]
    public void A_label_loads_all_that_carry_it()
    {
        var (each, all) = (new List<object>(), new List<object>());
        AddressableResMgr.S.LoadAssetAsyncByLabel<object>("Addressed things", (things, _) => all = things!, each.Add);
        Frames(1);
        Assert.Equal(2, all.Count);
        Assert.Equal(all, each);

        var (shares, isComplete) = (new List<float>(), false);
        AddressableResMgr.S.StartRoutine(
            AddressableResMgr.S.CoroutineDownloadAssetsByLabel("Addressed things", shares.Add, isSuccess => isComplete = isSuccess));
        Frames(2);
        Assert.True(isComplete);
        AddressableResMgr.S.LoadAssetAsyncByLabel<object>("Addressed nothing", (things, isSuccess) => isComplete = isSuccess);
        Frames(1);
        // The flag was true before, so false shows that the callback ran for the unknown label.
        Assert.False(isComplete);
        ExpectLog("Failed to load label assets: Addressed nothing");
    }
}
