/*
 * Checks the agreement page: three progress bars, a button to sign, and what signing unlocks.
 * Develop fills the first map with buildings, managers and an upgrade, and Bars reads the bars
 * after a second. The page is opened after the data is in place, except where a change under the
 * open page is itself being tested.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class AgreementPanelTests : PageTest
{
    static AgreementPanel Open() => Open<AgreementPanel>(UIID.AgreementPanel);

    static float[] Bars(AgreementPanel panel)
    {
        Play(1);
        return [panel.m_ImgProgressD1.Value, panel.m_ImgProgressD2.Value, panel.m_ImgProgressD3.Value];
    }

    /// <summary>Two managers of level 1 are worth 20 points, and every building 10.</summary>
    static void Develop(int buildings, int managers)
    {
        foreach (var id in Enumerable.Range(1, buildings))
            Maps.GetMapBuildingData(0).AddBuildingLockData(id, null).UpdateLockState(1);
        foreach (var id in Enumerable.Range(1, managers))
            Maps.commonMgrData.AddMgrTickets(id, 1);
        // The entry has to be added before the dictionary is indexed by its key. LoadCurExp comes
        // last, once buildings, managers and upgrade are all set.
        Maps.GetMapUpgradeData(0).AddUpgradeItem(10101);
        Maps.GetMapUpgradeData(0).GetUpgradeInfoDict()[10101].level = 100;
        FarmMgr.S.LoadCurExp();
    }

    [Fact]
    public void An_agreement_is_signed_once_when_its_world_is_developed()
    {
        Develop(12, 1);
        var panel = Open();
        Assert.Equal([0.5f, 1, 0.5f], Bars(panel));
        Assert.Equal(("50%", "100%", "50%"), (panel.m_TxtD1.Text, panel.m_TxtD2.Text, panel.m_TxtD3.Text));
        Assert.Equal((true, false), (panel.m_GoD2Finish.IsActive, panel.m_GoD3Finish.IsActive));
        // Two of the bars are only half full, so the tap leaves the index at 1.
        Tap(panel.m_BtnSign);
        Assert.Equal(1, Maps.curAgreementIndex);
        PressBack();

        Develop(100, 2);
        panel = Open();
        // Five quick taps still move the index by one, from 1 to 2. The seal shows after 1.5
        // seconds, and two seconds later the page has closed itself.
        Tap(panel.m_BtnSign, 5);
        Play(1.5);
        Assert.Equal((true, "Signed!"), (panel.m_TrsSeal.Object.IsActive, panel.m_TxtDesc2.Text));
        Play(2);
        Assert.Equal((2, true, false), (Maps.curAgreementIndex, Maps.IsMapUnlocked(MapData.FurnitureWorld), IsOpen(UIID.AgreementPanel)));
    }

    [Fact]
    public void Agreements_of_closed_worlds_wait_and_the_last_one_stays()
    {
        Maps.curAgreementIndex = 5;
        var panel = Open();
        Assert.Equal(("World: Amber Hills", "", false), (panel.m_TxtMapShow.Text, panel.m_TxtDesc2.Text, panel.m_BtnSign.CanBeUsed));
        Assert.Equal([0, 0, 0], Bars(panel));
        // The page is not opened again: it has to follow the new agreement while it is on screen.
        Maps.UnlockAgreement(9);
        Assert.Equal(("Agreement 9", "Done", "", false),
            (panel.m_TxtTitle.Text, panel.m_TxtDesc2.Text, panel.m_TxtAgreementTips.Text, panel.m_BtnSign.Object.IsActive));
        Assert.Equal([1, 1, 1], Bars(panel));
    }
}
