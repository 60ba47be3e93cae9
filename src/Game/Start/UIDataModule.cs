/*
 * Fills UIDataTable with the panels of the game. RegisterStaticPanel enters the few that are
 * needed early, with AB mode off; OnComAwake enters the others with it on. Both set the path
 * pattern first. The early UIID panels are left out of the second pass, so they are not entered
 * twice. Debug mode adds test panels.
 */
using System;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Tells the panel manager which panels there are. A panel's template bears its name.</summary>
public sealed class UIDataModule : AbstractModule
{
    /// <summary>They open often: a closed one is kept.</summary>
    static readonly UIID[] cached =
        [UIID.CrossPanel, UIID.WorldNormalUIPanel, UIID.WorldTopUIPanel, UIID.GamingPanel,
            UIID.MapPanel, UIID.GuideWordPanel, UIID.CircleMaskPanel, UIID.HometownPanel];

    /// <summary>
    /// These UIID values get no entry. Without this list the loop over the whole enum would
    /// register them too.
    /// </summary>
    static readonly UIID[] withoutPanel = [UIID.WorldUIPanel, UIID.RailwayBottomPanel, UIID.RailwayUpgradePanel];

    /// <summary>What is shown while everything else is loaded.</summary>
    static readonly UIID[] early = [UIID.LogoPanel, UIID.LoadingPanel];

    public static void InitUIPath() => PanelData.PREFIX_PATH = PageData.PREFIX_PATH = "Resources/UI/Panels/{0}";

    public static void RegisterStaticPanel()
    {
        InitUIPath();
        UIDataTable.SetABMode(false);
        UIDataTable.AddPanelData(UIID.LogoPanel, null, "LogoPanel/LogoPanel");
        UIDataTable.AddPanelData(UIID.LoadingPanel, null, "Common/LoadingPanel");
        // Not a singleton, unlike the panels that RegisterAllPanel enters with that argument, yet
        // one is cached.
        UIDataTable.AddPanelData(SDKUI.AdDisplayer, null, "Common/AdDisplayer", singleton: false, cacheCount: 1);
    }

    protected override void OnComAwake()
    {
        InitUIPath();
        RegisterAllPanel();
        if (AppConfig.S.appMode == APP_MODE.DebugMode)
            RegisterFriends();
    }

    /// <summary>They are invented, so players never meet them.</summary>
    static void RegisterFriends()
    {
        // F8 in InputModule opens the first of these, and it too is registered in debug mode only.
        SDKUI[] panels = [SDKUI.FBTestPanel, SDKUI.FBLoginPanel, SDKUI.FBLogoutPanel, SDKUI.FBPlayerInfoPanel, SDKUI.FBRankPanel];
        foreach (var panel in panels)
            UIDataTable.AddPanelData(panel, null, panel.ToString());
    }

    static void RegisterAllPanel()
    {
        UIDataTable.SetABMode(true);
        foreach (var panel in (EngineUI[])[EngineUI.FloatMessagePanel, EngineUI.GuideHandPanel,
            EngineUI.HighlightMaskPanel, EngineUI.MaskPanel, EngineUI.ColorFadeTransition])
            UIDataTable.AddPanelData(panel, null, panel.ToString(), singleton: true, cacheCount: 1);
        foreach (var panel in (EngineUI[])[EngineUI.RatePanel, EngineUI.MsgBoxPanel, EngineUI.ExitPanel, EngineUI.LightMessagePanel])
            UIDataTable.AddPanelData(panel, null, panel.ToString());
        UIDataTable.AddPanelData(SDKUI.OfficialVersionAdPanel, null, nameof(SDKUI.OfficialVersionAdPanel));
        UIDataTable.AddPanelData(SDKUI.AdCard, null, nameof(SDKUI.AdCard));
        if (AppConfig.S.appMode == APP_MODE.DebugMode)
            RegisterAdTests();
        // A new UIID value is registered here by itself, under its own name, unless it is listed
        // in withoutPanel or early. IndexOf gives -1 for a panel that is not in cached, so its
        // cache count is 0; MapPanel is found at index 4 and gets 1.
        foreach (var panel in Enum.GetValues<UIID>().Except(withoutPanel).Except(early))
            UIDataTable.AddPanelData(panel, null, panel.ToString(), singleton: true, Array.IndexOf(cached, panel) < 0 ? 0 : 1);
    }

    static void RegisterAdTests()
    {
        foreach (var panel in (SDKUI[])[SDKUI.AdTestPanel, SDKUI.NativeBannerTestPanel, SDKUI.NativeAdPanel])
            UIDataTable.AddPanelData(panel, null, panel.ToString());
        // The id and the template's name differ here, so panel.ToString() as in the loop above
        // would give another path.
        UIDataTable.AddPanelData(SDKUI.VideoADPanel, null, nameof(ADVideoPanel));
    }
}
