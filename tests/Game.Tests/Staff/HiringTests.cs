/*
 * Checks how hired workers and drawn managers reach their buildings. Each test builds a yard with
 * RestartWith, changes the saved data or sends the hiring event, and then plays or restarts so
 * that the people appear. HiredWorkers reads the saved count and Workers the people on the spot,
 * and both have to agree.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class HiringTests : YardTest
{
    const int Yard = 101, YardStaff = 10101, Debarker = 1001;

    /// <summary>
    /// A building that never had workers yields null, which becomes an empty array here.
    /// </summary>
    static int[] Workers(int building) => [.. EmployeeMgr.S.GetBuildingWorkers(building)?.Select(worker => worker.workerId) ?? []];
    static void Hire(int count) => EventSystem.S.Send(EventID.OnBuildingHireNewWorker, Yard, YardStaff, count);
    static int HiredWorkers => Maps.GetCurMapEmpData().GetBuildingEmpDataById(YardStaff)!.empCount;

    [Fact]
    public void Workers_come_when_they_are_hired_and_again_after_a_restart()
    {
        RestartWith(Yard);
        Assert.Null(EmployeeMgr.S.GetBuildingWorkers(Yard));
        Assert.Equal(0, HiredWorkers);
        Hire(3);
        Play(0.2);
        // Ids count down from -100 times the building: 101 gives -10100, then -10101, and a
        // restart has to give the same ones again.
        Assert.Equal([-10100, -10101, -10102], Workers(Yard));
        Restart();
        Assert.Equal([-10100, -10101, -10102], Workers(Yard));
        Hire(1);
        Play(0.2);
        Assert.Equal((4, -10103), (HiredWorkers, Workers(Yard)[^1]));
        Assert.All(EmployeeMgr.S.GetBuildingWorkers(Yard)!, worker => Assert.Equal(Yard, worker.workplaceId));
    }

    [Fact]
    public void Who_was_paid_for_right_before_the_end_comes_with_the_next_start()
    {
        RestartWith(Yard);
        Maps.GetCurMapUpgradeData().AddUpgradeItem(YardStaff);
        // The level is written straight into the record, without the hiring event. The restart has
        // to derive the count from it: level 3 means 2 workers.
        Maps.GetCurMapUpgradeData().GetUpgradeInfoDict()[YardStaff].level = 3;
        Restart();
        Assert.Equal((2, 2), (HiredWorkers, Workers(Yard).Length));
    }

    [Fact]
    public void A_lottery_draws_managers_for_buildings_that_stand_unless_they_are_as_good_as_can_be()
    {
        int[] buildings = [Yard, Debarker, 2001, 2011, 201];
        RestartWith([.. buildings, 10011]);
        var told = Listen(EventID.OnMgrHire);
        // Groups are parted by semicolons, the tickets in them by commas. The group for as many
        // winners as there are candidates is used, at most the last: 5 candidates still get "4 4
        // 4".
        foreach (var (prizes, candidates, tickets) in new[]
        {
            ("10;6,6;4,4,4", 0, ""), ("10;6,6;4,4,4", 1, "10"), ("10;6,6;4,4,4", 2, "6 6"), ("10;6,6;4,4,4", 5, "4 4 4"),
            // Texts that say too little.
            ("10;6", 2, "10"), ("ten", 2, ""), ("", 2, ""),
        })
        {
            // Managers at level 8 cannot win, so only the first buildings remain as candidates.
            Maps.commonMgrData.lstMgrData = [.. buildings.Skip(candidates).Select(id => new ManagerInfoRecorder { index = id, lvl = 8 })];
            told.Clear();
            var winners = EmployeeMgr.S.HireMgr(prizes);
            Assert.Equal(tickets, string.Join(" ", winners.Values));
            Assert.All(winners.Keys, id => Assert.Contains(id, buildings.Take(candidates)));
            // One event tells of the whole draw, and an empty draw stays silent.
            Assert.Equal(winners.Count > 0 ? 1 : 0, told.Count);
        }
    }

    [Fact]
    public void A_manager_stands_behind_his_building_and_is_worth_his_level()
    {
        RestartWith(Yard, Debarker);
        Assert.Equal((1, 0), (EmployeeMgr.S.GetMgrBonusRatio(Yard), EmployeeMgr.S.GetMgrReduceRatio(Debarker)));
        EmployeeMgr.S.HireMgr("1;1,1");
        Play(0.2);
        foreach (var id in new[] { Yard, Debarker })
            Assert.Equal(Building<BuildingCtrller>(id).Transform.Position.Z + 4,
                Scenes.FindComponents<EmpManagerCtrller>().Single(manager => manager.workplaceId == id).Transform.Position.Z, 0.2f);
        Maps.commonMgrData.GetMgrData(Yard)!.lvl = 3;
        Maps.commonMgrData.GetMgrData(Debarker)!.lvl = 8;
        // A yard's manager multiplies income and a debarker's shortens the work. The ratio that
        // does not apply stays neutral, 1 or 0.
        Assert.Equal((3, 0), (EmployeeMgr.S.GetMgrBonusRatio(Yard), EmployeeMgr.S.GetMgrReduceRatio(Yard)));
        Assert.Equal((1, 0.2f), (EmployeeMgr.S.GetMgrBonusRatio(Debarker), EmployeeMgr.S.GetMgrReduceRatio(Debarker)));
        Maps.commonMgrData.GetMgrData(Yard)!.lvl = 8;
        Assert.False(EmployeeMgr.S.IsAnyMgrHirable());
        Assert.Empty(EmployeeMgr.S.HireMgr("1"));
    }
}
