/*
 * Makes a saved game with an open railway, managers on three wagons and plenty of ore, and copies
 * it to a folder under /tmp. It is explicit, so it runs only when asked for.
 */
using System.IO;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;
namespace Quillmar.Play;
public class MakeSave : SeasonedGame
{
    [Fact(Explicit = true)]
    public void Save()
    {
        StartSeasoned();
        RailwayInfoMgr.data.SetUnlock();
        foreach (var conf in TDManagerConfTable.dataList.Take(8)) Maps.commonMgrData.AddMgrTickets(conf.id, 1).lvl = 3;
        // Wagons count from 1 and the table from 0. These three managers are among the eight that
        // got tickets above.
        for (var i = 1; i <= 3; i++) RailwayInfoMgr.data.wagonData.GetWagonInfo(i)!.SetSettleId(TDManagerConfTable.dataList[i - 1].id);
        PackMgr.S.AddPlayerItem(2000, ItemTypeEnum.Ore);
        Preferences.Set("IsGuide", 1);
        Quit();
        var target = "/tmp/railsave";
        if (Directory.Exists(target)) Directory.Delete(target, true);
        foreach (var file in Directory.GetFiles(DataFolder.Path, "*", SearchOption.AllDirectories)) { var to = Path.Combine(target, Path.GetRelativePath(DataFolder.Path, file)); Directory.CreateDirectory(Path.GetDirectoryName(to)!); File.Copy(file, to); }
    }
}
