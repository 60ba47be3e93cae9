/*
 * Shows the state of the railway while the player is on it and lets him act on the train. Opening
 * registers the event handlers, then calls two of them by hand for a first picture; after that the
 * events keep the fuel bar and the upgrade rows current. Touch control and the bottom bar are
 * switched on opening and switched back on closing, so the two methods must stay a pair.
 */
using System;
using System.Globalization;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Lies over the running train: what the player owns, his coal, what can be improved, and the ways to mines and seats.</summary>
[CoversWorld]
public class RailwayMainPanel : AbstractPanel
{
    [Authored] public Button m_BtnBack = null!, m_BtnMiner = null!, m_BtnMgr = null!;
    [Authored] public HometownPropertyItem m_ItemOres = null!;
    [Authored] public GamingPropertyItem m_ItemCoins = null!, m_ItemGems = null!, m_ItemTickets = null!;
    [Authored] public Slider m_SldFill = null!;
    [Authored] public Label m_TxtFuelFill = null!;
    [Authored] public SceneObject m_ObjTouchHint = null!;
    [Authored] public RailwayUpgradeItem[] m_Items = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBack.Clicked.Add(OnClickBack);
        m_BtnMiner.Clicked.Add(static () => UIMgr.S.OpenPanel(UIID.RailwayMinePanel));
        m_BtnMgr.Clicked.Add(static () => UIMgr.S.OpenPanel(UIID.RailwaySettlePanel));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnPackItemStack, OnPackItemStack);
        RegisterEvent(EventID.OnFuelUpdate, OnFuelUpdate);
        RegisterEvent(EventID.OnRailwayAllItemsFinished, OnRailwayAllItemsFinished);
        RegisterEvent(EventID.OnRailwayItemLvlUp, OnRailwayItemLvlUp);
        // Events tell only of later changes, so the bar is filled once here. The handler reads the
        // stored fuel and not its arguments, so any key will do.
        OnFuelUpdate(0);
        GamingPropertyItem.ShowPurse(this, m_ItemCoins, m_ItemGems, m_ItemTickets);
        m_ItemOres.Follow(this, ItemTypeEnum.Ore);
        RailwayMgr.S.OpenTouch();
        // The same first fill for the upgrade rows.
        OnRailwayItemLvlUp(0);
        DataAnalysisMgr.S.PushOpenPanel(uiName, ZOVA.ThinkingData);
        UIMgr.S.ClosePanelAsUIID(UIID.BottomBarPanel);
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Undoes OpenTouch, and the next line brings back the bar that OnOpen closed.
        RailwayMgr.S.CloseTouch();
        UIMgr.S.OpenPanel(UIID.BottomBarPanel);
    }

    /// <summary>A guide says it better, and without coal there is no steam.</summary>
    protected override void OnFrame() => m_ObjTouchHint.SetActive(!RailwayMgr.S.isTouching && RailwayInfoMgr.data.fuelNum >= 1
        && UIMgr.S.FindPanel(UIID.GuideWordPanel) is not { hasOpen: true });

    static void OnClickBack() => RailwayMgr.S.BackToMainGame();

    /// <summary>
    /// The back key does the same as the back button and goes no further.
    /// </summary>
    protected override int OnBackKeyDown()
    {
        OnClickBack();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }

    /// <summary>
    /// A changed stack can alter only what is affordable, so the costs are enough here; a new level
    /// refreshes the whole row.
    /// </summary>
    void OnPackItemStack(int key, params object[] args) => Array.ForEach(m_Items, static row => row.UpdateCost());

    void OnFuelUpdate(int key, params object[] args)
    {
        var fuel = RailwayInfoMgr.data.fuelNum;
        m_SldFill.Value = (float)fuel / Define.RAILWAY_FUEL_MAX;
        // With 12.34 of 100 this reads 12.3/100, whatever the language of the device.
        m_TxtFuelFill.Text = string.Format(CultureInfo.InvariantCulture, "{0:N1}/{1:N0}", fuel, Define.RAILWAY_FUEL_MAX);
    }

    void OnRailwayItemLvlUp(int key, params object[] args) => Array.ForEach(m_Items, static row => row.UpdateUpgradeInfo());

    /// <summary>Not while the player leaves, nor once more while he is told already.</summary>
    static void OnRailwayAllItemsFinished(int key, params object[] args)
    {
        if (RailwayMgr.S.isInRailwayScene && !UIMgr.S.IsPanelWanted(UIID.RailwayRewardPanel))
            UIMgr.S.OpenPanel(UIID.RailwayRewardPanel);
    }
}
