/*
 * Checks the manager list, the panel of a single manager and the statistics, using the texts and
 * pictures a player sees. The tests put tickets into the saved data, open a panel, tap and play on
 * until the panels have followed. Panels are then compared with the record behind them.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class ManagerPanelTests : PageTest
{
    /// <summary>
    /// A manager goes by the id of his building.
    /// </summary>
    const int Olga = 101, Bram = 1001;

    static MgrListItem Row(string name) =>
        UIMgr.S.FindPanel(UIID.MgrListPanel)!.Object.GetAllBelow<MgrListItem>().Single(row => row.m_TxtName.Text == name);

    [Fact]
    public void Managers_are_looked_at_and_rise_with_their_tickets()
    {
        // The first ticket brings the manager himself, so 4 tickets show as 3 of the 2 needed for
        // the next level.
        Maps.commonMgrData.AddMgrTickets(Bram, 4);
        var list = OpenTab<MgrListPanel>(BottomMenuType.Manager, UIID.MgrListPanel);
        Assert.Equal([4, 5, 6], list.m_Groups.Select(group => group.m_TrsGroupRoot.ChildCount));
        var (olga, bram) = (Row("Olga Ashdown"), Row("Bram Tiller"));
        Assert.True(olga.m_ObjRootLock.IsActive);
        Assert.True(bram.m_ObjTagNew.IsActive && bram.m_ObjTagUpable.IsActive);
        Assert.Equal(("LV.1", "3/2"), (bram.m_TxtLvl.Text, bram.m_TxtProgress.Text));
        // A locked manager has no panel to open.
        Tap(olga.m_BtnUp);
        Play(0.5);
        Assert.False(IsOpen(UIID.MgrManagePanel));

        Tap(bram.m_BtnUp);
        Play(0.5);
        Assert.False(bram.m_ObjTagNew.IsActive);
        var manager = Assert.IsType<MgrManagePanel>(UIMgr.S.FindPanel(UIID.MgrManagePanel));
        Assert.Equal(("Time: <color=#50B17E>-0.11s</color>", "-0.12s"), (manager.m_TxtCur.Text, manager.m_TxtNext.Text));
        // The second tap must not count. The first pays 2 of 3 tickets, and with 1 of 4 left
        // another one would lead away from the panel.
        Tap(manager.m_BtnUp, 2);
        Play(0.6);
        Assert.True(IsOpen(UIID.MgrManagePanel));
        Assert.Equal(("lv.2", "1/4", "LV.2"), (manager.m_TxtLvl.Text, manager.m_TxtProgress.Text, bram.m_TxtLvl.Text));
        // Without tickets the same button leads to where there are more.
        Tap(manager.m_BtnUp, 2);
        Play(0.5);
        Assert.Equal((2, false, false), (Maps.commonMgrData.GetMgrData(Bram)!.lvl, IsOpen(UIID.MgrManagePanel), IsOpen(UIID.MgrListPanel)));
    }

    [Fact]
    public void The_highest_level_has_no_next_one()
    {
        // One call of Upgrade spends tickets for all levels up to the highest.
        Maps.commonMgrData.AddMgrTickets(Olga, 300).Upgrade();
        OpenTab<MgrListPanel>(BottomMenuType.Manager, UIID.MgrListPanel);
        var olga = Row("Olga Ashdown");
        Assert.Equal(("Max", true, false), (olga.m_TxtProgress.Text, olga.m_ObjRootMax.IsActive, olga.m_ObjTagUpable.IsActive));
        Tap(olga.m_BtnUp);
        Play(0.5);
        var manager = Assert.IsType<MgrManagePanel>(UIMgr.S.FindPanel(UIID.MgrManagePanel));
        Assert.Equal(("Earns: <color=#50B17E>+1200%</color>", 1, false),
            (manager.m_TxtCur.Text, manager.m_ImgFillProgress.FillAmount, manager.m_TxtNext.Object.IsActive));
        // At the top the button does nothing, whereas without tickets it would close the panel.
        Tap(manager.m_BtnUp);
        Assert.True(IsOpen(UIID.MgrManagePanel));
    }

    [Fact]
    public void Buildings_hang_on_their_line_as_far_as_it_is_built()
    {
        RestartWith(101, 1001);
        Maps.commonMgrData.AddMgrTickets(Olga, 1);
        Maps.commonMgrData.AddMgrTickets(Bram, 1);
        // Only the first two of the three buildings stand, so the saw shows how a missing one
        // looks.
        var rows = Open<StatsPanel>(UIID.StatsPanel).m_Groups[0].Object.GetAllBelow<StatsPanelItem>();
        // The block cutter belongs to another world.
        Assert.Equal(["Log Yard 1", "Debarker 1", "Beam Saw 1"], rows.Select(row => row.m_TxtName.Text));
        Assert.Equal([false, false, true], rows.Select(row => row.m_ImgIcon.IsGray));
        // The line to the right is grey when the next building is missing: the debarker stands,
        // but its line leads to the unbuilt saw.
        Assert.Equal([false, true, true], rows.Select(row => row.m_ImgLineRight.IsGray));
        // The ends of the row have no line outwards: none to the left of the first, none to the
        // right of the last.
        Assert.Equal([false, true, true], rows.Select(row => row.m_ImgLineLeft.Object.IsActive));
        Assert.Equal([true, true, false], rows.Select(row => row.m_ImgLineRight.Object.IsActive));
        Assert.Equal(("0/6", "+50%", "0/min"), (rows[0].m_TxtEmpCount.Text, rows[0].m_TxtMgrEff.Text, rows[0].m_TxtIncome.Text));
        Assert.Equal(["-0.11s/piece", "+0%"], rows.Skip(1).Select(row => row.m_TxtMgrEff.Text));
    }
}
