/*
 * Checks the catalogue that leads from asset names to bundles and from bundles to packages, first
 * as plain data, then through the loading of assets and scenes. The constructor points
 * DataFolder.Shipped at a fresh temporary folder, and Dispose puts the earlier value back. Package
 * and WriteBundle lay catalogue files and zip archives into that folder or into the download
 * folder. ResMgr.S.InitResMgr, ReloadABTable or LoadPackageFromFile then reads them, so the files
 * have to be there before that call. AssetDataTable.S, ResMgr.S and Preferences are static state
 * that a test's steps share.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class CatalogueTests : GameTest
{
    /// <summary>
    /// C# sets fields before the constructor body runs, so usual still holds the earlier folder and
    /// not this test's own.
    /// </summary>
    readonly string shipped = Directory.CreateTempSubdirectory("quillmar-shipped").FullName, usual = DataFolder.Shipped;

    /// <summary>
    /// Runs once for the class, before its first test. The scene test opens this object by name.
    /// </summary>
    static CatalogueTests() => Assets.Register("Bundled Forest", () => new SceneObject("Forest"));

    public CatalogueTests() => DataFolder.Shipped = shipped;

    public override void Dispose()
    {
        // The static is restored before the folder goes, so it doesn't point at a deleted folder
        // while base.Dispose runs.
        DataFolder.Shipped = usual;
        Directory.Delete(shipped, recursive: true);
        base.Dispose();
    }

    /// <summary>
    /// File names are appended to this directly, so it has to end in a separator. The path in
    /// shipped doesn't, and gets its "/" at each call.
    /// </summary>
    static string Downloaded => FilePath.persistentDataPath4Res;

    /// <summary>
    /// The key also serves as the path, so Save puts the file under folder/key. The build time goes
    /// into the made-up hash too, so "ui/a" built at 99 differs from "ui/a" built at 100.
    /// </summary>
    static AssetDataPackage Package(string key, long buildTime, params string[] bundles)
    {
        var package = new AssetDataPackage(key, key, buildTime);
        foreach (var bundle in bundles)
            package.AddAssetBundleName(bundle, null, "md5 of " + buildTime, 10, buildTime);
        return package;
    }

    /// <summary>
    /// A bundle is a zip archive with one text entry for each asset. Without files it is an empty
    /// but valid archive. The path is returned so that a test can ask later whether the file still
    /// exists.
    /// </summary>
    static string WriteBundle(string folder, string name, params (string Name, string Text)[] files)
    {
        var path = folder + "/" + ProjectPathConfig.abRelativePath + name;
        // Bundle names such as "ui/a" contain folders, which ZipFile.Open doesn't create.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Create mode throws if the file exists and allows one open entry at a time, hence the
        // inner using in the loop. The archive is complete only when it is disposed at the end of
        // the method.
        using var archive = ZipFile.Open(path, ZipArchiveMode.Create);
        foreach (var file in files)
            using (var writer = new StreamWriter(archive.CreateEntry(file.Name).Open()))
                writer.Write(file.Text);
        return path;
    }

    /// <summary>
    /// The "i18res" row gets a key in brackets and is found under "cn" but not under "en". The
    /// "subres" row has brackets too and yet is found in both languages.
    /// </summary>
    [Theory]
    [InlineData("ui/i18res/cn/panel", "ui/i18res/[cn]", "ui/i18res/cn", true, false)]
    [InlineData("ui/subres/big/atlas", "ui/subres/[big]", "ui/subres/big", true, true)]
    [InlineData("ui/common/atlas", "ui", "ui", true, true)]
    [InlineData("scenes", "scenes", "scenes", true, true)]
    public void Bundles_belong_to_packages_and_those_to_languages(string bundle,
        string key, string path, bool isInChinese, bool isInEnglish)
    {
        var table = new AssetDataTable();
        // The index counts within a package, so the first bundle of a new one gets 0.
        Assert.Equal(0, table.AddAssetBundleName(bundle, null, "", 1, 1, out var package));
        Assert.Equal((key, path), (package!.key, package.exportPath));
        table.SwitchLanguage("cn");
        // The upper-case name shows that the lookup ignores case.
        Assert.Equal(isInChinese, table.GetAssetData(bundle.ToUpperInvariant()) != null);
        table.SwitchLanguage("en");
        Assert.Equal(isInEnglish, table.GetAssetData(bundle) != null);
    }

    [Fact]
    public void A_package_survives_its_file_and_the_newer_one_stays()
    {
        var package = new AssetDataPackage("ui", "ui", 20);
        package.AddAssetBundleName("ui/base", null, "a", 1, 5);
        // This is the second bundle, so its index is 1. The asset below refers to its bundle by
        // that number.
        var index = package.AddAssetBundleName("ui/panels", ["ui/base"], "b", 2, 6);
        package.AddAssetData(new("ShopPanel", index, (short)eResType.kABAsset));
        // The same name in other letters counts as a duplicate. The first entry stays, and the log
        // names the bundles behind both indexes.
        Assert.False(package.AddAssetData(new("shoppanel", 0, (short)eResType.kABAsset)));
        ExpectLog("Already Add AssetData :shoppanel \n OldAB:ui/panels      NewAB:ui/base");
        package.Save(shipped + "/");
        // Same key but another path, so both files lie side by side. The build time of 19 makes
        // this one the older.
        new AssetDataPackage("ui", "old", 19).Save(shipped + "/");

        var table = AssetDataTable.S;
        // The newer package is read first, so the older one that follows must not replace it.
        table.LoadPackageFromFile($"{shipped}/ui/asset_bindle_config.bin");
        table.LoadPackageFromFile($"{shipped}/old/asset_bindle_config.bin");
        table.SwitchLanguage("cn");
        Assert.Equal(20, Assert.Single(table.allAssetDataPackages).buildTime);
        Assert.Equal("ui/panels", table.GetAssetBundleName("ShopPanel", index));
        // A full path leads to the same bundle as its bare name.
        Assert.Equal(["ui/base"], table.GetAllDependenciesByUrl(shipped + "/Assets/ui/panels")!);
        Assert.Equal(shipped + "/ui/ui/panels", table.GetAssetBundlePath("SHOPPANEL"));
        // The text shows the hash b, the build time 6 and the size 2, although the size comes
        // before the build time in the call above.
        Assert.Equal("ABName:ui/panels<b>-<6>-<2B> #:ui/base", table.GetABUnit("ui/panels")!.ToString());
    }

    [Fact]
    public void A_damaged_or_hostile_catalogue_is_passed_over()
    {
        var path = Downloaded + "asset_bindle_config.bin";
        // Three bytes are no catalogue. InitResMgr finds the file in the download folder, logs the
        // failure and goes on.
        File.WriteAllBytes(path, [1, 2, 3]);
        ResMgr.S.InitResMgr();
        ExpectLog("Failed Deserialize AssetDataTable:" + path);
        // This file is well formed, as Save wrote it. What has it refused is the bundle name,
        // which leads out of the folder.
        Package("evil", 1, "../../preferences.json").Save(Downloaded);
        AssetDataTable.S.LoadPackageFromFile(Downloaded + "evil/asset_bindle_config.bin");
        ExpectLog("Failed Deserialize AssetDataTable:");
        Assert.Empty(AssetDataTable.S.allAssetDataPackages);
    }

    /// <summary>
    /// The first start remembers build time 100. A shipped catalogue of 101 still counts as the
    /// same installation, and 102 as a new one.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void After_an_update_of_the_game_older_downloads_go(int growth, bool isNewInstall)
    {
        Package("ui", 100, "ui/a", "ui/b").Save(shipped + "/");
        ResMgr.S.InitResMgr();
        Package("ui", 100 + growth, "ui/a", "ui/b").Save(shipped + "/");
        Package("ui", 99, "ui/a").Save(Downloaded);
        // "ui/a" is named in the catalogues and "ui/c" in none of them. A new installation deletes
        // the first and leaves the second alone.
        var (old, other) = (WriteBundle(Downloaded, "ui/a"), WriteBundle(Downloaded, "ui/c"));
        ResMgr.S.ReloadABTable();
        Assert.Equal((!isNewInstall, true), (File.Exists(old), File.Exists(other)));
        Assert.Equal(100 + growth, Assert.Single(AssetDataTable.S.allAssetDataPackages).buildTime);
        // With a growth of 1 the table already holds 101, while the remembered time stays at 100.
        Assert.Equal(isNewInstall ? 102 : 100, Preferences.GetInt(ResMgr.INNER_RES_BUILDTIME));
    }

    /// <summary>
    /// The bundles get the indexes 0 to 3 in the order they are added, and the two assets use 1 and
    /// 3. "ui/lost" is listed but no file is written for it, so "ui/lonely" lacks what it depends
    /// on.
    /// </summary>
    void ShipBundles()
    {
        var package = new AssetDataPackage("ui", "ui", 1);
        package.AddAssetBundleName("ui/base", null, "", 1, 1);
        package.AddAssetBundleName("ui/texts", ["ui/base"], "", 1, 1);
        package.AddAssetBundleName("ui/lost", null, "", 1, 1);
        package.AddAssetBundleName("ui/lonely", ["ui/lost"], "", 1, 1);
        package.AddAssetData(new("Greeting", 1, (short)eResType.kABAsset));
        package.AddAssetData(new("Lonely", 3, (short)eResType.kABAsset));
        package.Save(shipped + "/");
        WriteBundle(shipped, "ui/base");
        // Farewell lies in the archive but not in the catalogue. The strategy test adds it there.
        WriteBundle(shipped, "ui/texts", ("Texts/Greeting.txt", "Hello"), ("Texts/Farewell.txt", "Bye"));
        WriteBundle(shipped, "ui/lonely", ("Lonely.txt", ""));
        // Has to come last, as it reads the catalogue saved above.
        ResMgr.S.InitResMgr();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_asset_brings_its_bundles(bool isImmediate)
    {
        ShipBundles();
        var loader = ResLoader.Allocate("bundles");
        // The immediate way has no callback that could set this, so it starts as true there.
        var isDone = isImmediate;
        if (isImmediate)
            Assert.Equal("Hello", loader.LoadSync("greeting"));
        else
        {
            loader.Add2Load("greeting");
            loader.LoadAsync(() => isDone = true);
            Frames(10);
        }
        Assert.True(isDone);
        Assert.Equal("Hello", ResMgr.S.GetAsset<string>("greeting"));
        // The two are "ui/texts", which holds the asset, and "ui/base", on which it depends.
        Assert.Equal(2, AssetBundleRes.s_ActiveCount);
        // Lets go of the bundles but keeps the loaded text, as the next check shows.
        loader.UnloadImage(false);
        Frames(1);
        Assert.Equal((0, "Hello"), (AssetBundleRes.s_ActiveCount, ResMgr.S.GetAsset<string>("greeting")));
        loader.Recycle2Cache();
        Frames(1);
        Assert.Equal(0, ResMgr.S.totalResCount);
    }

    [Fact]
    public void What_depends_on_a_missing_bundle_fails_with_it()
    {
        ShipBundles();
        var (loader, heard) = (ResLoader.Allocate("lonely"), new List<string>());
        loader.Add2Load("Lonely", (isSuccess, res) => heard.Add($"{res.name} {isSuccess}"));
        loader.LoadAsync(() => heard.Add("all"));
        Frames(10);
        ExpectLog("Failed Load AssetBundle:ui/lost");
        // The file of "ui/lonely" exists, yet its asset fails because "ui/lost" doesn't. The
        // callback for the whole load still comes, after the one for the asset.
        Assert.Equal(["Lonely False", "all"], heard);
    }

    [Fact]
    public void A_strategy_can_load_all_that_a_bundle_holds()
    {
        ShipBundles();
        // Index 1 is "ui/texts". Without this entry the catalogue wouldn't know the second text of
        // that bundle.
        AssetDataTable.S.GetAssetDataPackage("ui")!.AddAssetData(new("Farewell", 1, (short)eResType.kABAsset));
        var (loader, isDone) = (ResLoader.Allocate("all", UILoaderStrategy.S), false);
        // Only the bundle is asked for by name. The strategy given to Allocate brings in the
        // assets it holds.
        loader.Add2Load("ui/texts");
        loader.LoadAsync(() => isDone = true);
        Frames(10);
        Assert.True(isDone);
        Assert.Equal(("Hello", "Bye"), (ResMgr.S.GetAsset<string>("Greeting"), ResMgr.S.GetAsset<string>("Farewell")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_scene_needs_its_bundle_only_while_it_opens(bool isImmediate)
    {
        ShipBundles();
        // "ui/texts" has no entry of this name. The scene object is the one registered in the
        // static constructor.
        AssetDataTable.S.GetAssetDataPackage("ui")!.AddAssetData(new("Bundled Forest", 1, (short)eResType.kABScene));
        var answers = new List<string>();
        // Both ways record the name followed by the result, for example "Bundled ForestTrue", so
        // one expectation serves for both.
        void Load(string name)
        {
            if (isImmediate)
                answers.Add(name + SceneMgr.S.LoadABSceneFromSync(name));
            else
                SceneMgr.S.LoadABSceneAsync(name, (scene, isSuccess) => answers.Add(scene + isSuccess));
            Frames(10);
        }
        Load("Bundled Forest");
        Assert.Equal(("Bundled Forest", 0), (Scenes.Active.Name, AssetBundleRes.s_ActiveCount));
        Load("Unknown scene");
        ExpectLog("Not Find AssetData For Asset:Unknown scene");
        Assert.Equal(["Bundled ForestTrue", "Unknown sceneFalse"], answers);
        // The loaders used for the scenes are given back, even after the failure.
        Assert.Equal(0, ResLoader.activeResLoaderCount);
    }
}
