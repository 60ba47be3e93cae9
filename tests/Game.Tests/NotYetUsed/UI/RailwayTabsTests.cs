/*
 * Checks the bottom tabs of the railway and the windows they open. The static constructor
 * registers small hand-made versions of two panels, with just the controls the test touches, and
 * the panel table then connects each UIID to the asset of the same name. Choose presses a button,
 * waits for the animations, and compares both the lit tabs and the open windows, so a tab that
 * forgets to close another's window is noticed.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class RailwayTabsTests : PageTest
{
    /// <summary>
    /// Runs once before the first test of the class. The registered functions build a new object
    /// when they are called, so no window is shared through this code.
    /// </summary>
    static RailwayTabsTests()
    {
        Assets.Register("RailwayBottomPanel", static () =>
        {
            var bar = Window<RailwayBottomPanel>();
            (bar.m_BtnUpgrade, bar.m_BtnStage, bar.m_BtnMgr) = (Press(bar), Press(bar), Press(bar));
            // Each tab needs its type, highlight and icon, because Lit reads all three.
            bar.m_Items = [.. new[] { RailwayBottomFuncType.Upgrade, RailwayBottomFuncType.Stage, RailwayBottomFuncType.Mgr }.Select(type =>
            {
                var tab = Part<RailwayMainPanel_BottomItem>(bar);
                (tab.m_Type, tab.m_ImgHighlight, tab.m_TrsIcon) = (type, Part<Image>(tab), Part<Image>(tab).Transform);
                return tab;
            })];
            return bar.Object;
        });
        Assets.Register("RailwayUpgradePanel", static () =>
        {
            var window = Window<RailwayUpgradePanel>();
            window.Object.Add<Entrance>().ElementName = nameof(RailwayUpgradePanel);
            (window.m_BtnBack, window.m_Items) = (Press(window), []);
            return window.Object;
        });
    }

    /// <summary>
    /// Builds a window that fills its parent. Canvas and TouchCaster are there before the panel's
    /// own component is added.
    /// </summary>
    static T Window<T>() where T : SceneComponent, new()
    {
        var window = new SceneObject(typeof(T).Name, new RectTransform().Fill());
        window.Add<Canvas>();
        window.Add<TouchCaster>();
        return window.Add<T>();
    }

    static T Part<T>(SceneComponent parent) where T : SceneComponent, new() =>
        new SceneObject(typeof(T).Name, new RectTransform(100, 100), parent.Object).Add<T>();

    static Button Press(SceneComponent parent) => Part<Button>(parent);

    /// <summary>
    /// A tab counts as lit only if both signs agree: a highlight more than half opaque and an icon
    /// larger than its normal size. A tab caught halfway would therefore drop out of the result.
    /// </summary>
    static RailwayBottomFuncType[] Lit(RailwayBottomPanel bar) =>
        [.. bar.m_Items.Where(static tab => tab.m_ImgHighlight.Color.W > 0.5f && tab.m_TrsIcon.LocalScale.X > 1).Select(static tab => tab.m_Type)];

    [Fact]
    public void Each_tab_opens_its_window_and_closes_the_others()
    {
        // The asset name is the UIID's own name, so it has to match the names registered in the
        // static constructor.
        foreach (var panel in (UIID[])[UIID.RailwayBottomPanel, UIID.RailwayUpgradePanel])
            UIDataTable.AddPanelData(panel, null, $"{panel}");
        var bar = Open<RailwayBottomPanel>(UIID.RailwayBottomPanel);
        Assert.Equal([RailwayBottomFuncType.Stage], Lit(bar));

        void Choose(Button tab, RailwayBottomFuncType type, bool sellsUpgrades, bool showsSeats)
        {
            tab.Clicked.Tell();
            // Long enough for highlight and icon to settle; Lit would otherwise read values in
            // mid-change.
            Play(1);
            Assert.Equal([type], Lit(bar));
            Assert.Equal((sellsUpgrades, showsSeats), (IsOpen(UIID.RailwayUpgradePanel), IsOpen(UIID.RailwaySettlePanel)));
        }
        Choose(bar.m_BtnMgr, RailwayBottomFuncType.Mgr, false, true);
        Choose(bar.m_BtnUpgrade, RailwayBottomFuncType.Upgrade, true, false);
        // The upgrade window exists only after its tab was chosen, so its back button is looked up
        // here and not earlier. Going back lights the Stage tab.
        Choose(((RailwayUpgradePanel)UIMgr.S.FindPanel(UIID.RailwayUpgradePanel)!).m_BtnBack!, RailwayBottomFuncType.Stage, false, false);
        Choose(bar.m_BtnMgr, RailwayBottomFuncType.Mgr, false, true);
        Choose(bar.m_BtnStage, RailwayBottomFuncType.Stage, false, false);
    }
}
