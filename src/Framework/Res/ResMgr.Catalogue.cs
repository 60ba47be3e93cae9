/*
 * Fills the shared AssetDataTable with the catalogues of the game and of the downloads, and clears
 * out late downloads after an update. ReloadABTable sets the order: shipped catalogues, the check
 * for a new install, downloaded catalogues, language. The check needs the shared table while it
 * holds only shipped entries, and it has to delete before the downloads are read in.
 */
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

public sealed partial class ResMgr
{
    /// <summary>Reads the catalogues that the game ships with, then the downloaded ones.</summary>
    public void ReloadABTable()
    {
        var table = AssetDataTable.S;
        table.Reset();
        var shipped = new List<string>();
        FileMgr.S.GetFileInInner(ProjectPathConfig.abConfigfileName, shipped);
        foreach (var file in shipped)
            table.LoadPackageFromFile(file);
        ProcessNewInstall();
        LoadDownloaded(table);
        table.SwitchLanguage("cn");
    }

    static void LoadDownloaded(AssetDataTable table)
    {
        var files = new List<string>();
        FilePath.GetFileInFolder(FilePath.persistentDataPath4Res, ProjectPathConfig.abConfigfileName, files);
        foreach (var file in files)
            table.LoadPackageFromFile(file);
    }

    /// <summary>After an update of the game, downloaded bundles may be older than the shipped ones: those go.</summary>
    public void ProcessNewInstall()
    {
        var isNew = CheckIsNewInstall();
        Log.i("Check Is New Install:" + isNew);
        if (!isNew)
            return;
        // A table of its own, so that the shared one stays purely shipped for the comparison.
        var downloaded = new AssetDataTable();
        LoadDownloaded(downloaded);
        foreach (var unit in ABUnitHelper.CalculateLateList(downloaded, AssetDataTable.S, false)!)
            Guard.Run(() => File.Delete(ProjectPathConfig.AssetBundleName2ExterUrl(unit.abName)));
        if (AssetDataTable.S.allAssetDataPackages.FirstOrDefault() is not { } package)
            return;
        Preferences.Set(INNER_RES_PACKAGE, package.key);
        Preferences.Set(INNER_RES_BUILDTIME, unchecked((int)package.buildTime));
        SavedGame.Save();
    }

    public bool CheckIsNewInstall()
    {
        var key = Preferences.GetText(INNER_RES_PACKAGE);
        if (key == "" || AssetDataTable.S.GetAssetDataPackage(key) is not { } package)
            return true;
        // A difference of 1 still counts as the same build: with 1000 noted, 1001 is not new but
        // 1002 is. Both times are cut to int, and the subtraction may wrap.
        return unchecked((int)package.buildTime - Preferences.GetInt(INNER_RES_BUILDTIME)) is < -1 or > 1;
    }

    public void Dump()
    {
        Log.i($"## BEGIN DUMP ALL AssetBundle State# ActiveCount:{AssetBundleRes.s_ActiveCount}");
        // This lists the records whether loaded or not, so there can be more names than the count
        // above.
        foreach (var res in m_ResList.OfType<AssetBundleRes>())
            Log.i("    #ABName:" + res.name);
        Log.i("## END DUMP ALL AssetBundle State");
    }
}
