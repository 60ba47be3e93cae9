/*
 * Writes absurd numbers into a save and checks that the next start brings them into range. Heaps,
 * gems and staff come down to an upper limit, while negative levels rise to 1.
 */
using Quillmar.Engine;

namespace Quillmar.Game.Tests;

public class ImpossibleNumbersTests : YardTest
{
    const int Yard = 101, Dock = 5001, Impossible = 1_000_000_000;

    [Fact]
    public void A_world_begins_whatever_its_save_says_of_levels_heaps_and_staff()
    {
        RestartWith(Yard, 1001, 2001, 10011);
        PlayerInfoMgr.data.bonusData.SetGemProviderState();
        PlayerInfoMgr.data.bonusData.gemProvideCount = Impossible;
        var heap = Maps.GetCurMapBuildingData().AddNewMoneyItem(Dock);
        heap.AddMoney(7);
        heap.num = Impossible;
        var jacks = TDSoilConfTable.GetData(Yard)!.workerCountUpId;
        Maps.GetCurMapEmpData().AddBuildingNewEmp(Yard, jacks).empCount = Impossible;
        Maps.GetCurMapUpgradeData().lstUpgradeInfo.ForEach(static upgrade => upgrade.level = -Impossible);
        // Most numbers were set straight on the saved fields, so the correction is looked for
        // after loading and not at the time of writing.
        Restart();
        Play(1);
        Assert.All(Maps.GetCurMapUpgradeData().lstUpgradeInfo, upgrade => Assert.Equal(1, upgrade.level));
        Assert.Equal((144, 20, 100), (Maps.GetCurMapBuildingData().AddNewMoneyItem(Dock).num,
            PlayerInfoMgr.data.bonusData.gemProvideCount, EmployeeMgr.S.GetBuildingWorkers(Yard)!.Count));
    }
}
