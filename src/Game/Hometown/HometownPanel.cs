/*
 * Shows the stock and the purse over the hometown and keeps one sign for each building. Opening it
 * calls HometownMgr.SetHometown, which loads the town behind the curtain and then calls back
 * SetBuildItem for each building found. From then on events redraw the signs: a change of stock or
 * an unlocking redraws all of them, production and collecting only the one concerned. The close
 * button and the back key both leave through HometownMgr.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Lies over the view of the hometown: what the town has, what its buildings have ready, and the way back.</summary>
[CoversWorld]
public class HometownPanel : AbstractPanel
{
    [Authored] public HometownPropertyItem m_ItemWoodBlock = null!, m_ItemWoodBoard = null!, m_ItemWoodFBoard = null!;
    [Authored] public GamingPropertyItem m_ItemCoins = null!, m_ItemGems = null!, m_ItemTickets = null!;
    [Authored] public Button m_BtnClose = null!, m_BtnClaim = null!;
    [Authored] public HometownBuildingItem m_ItemBase = null!;

    /// <summary>
    /// By building id. SetBuildItem fills it, so it is empty until the town has arrived, and events
    /// before that redraw nothing.
    /// </summary>
    readonly Dictionary<int, HometownBuildingItem> m_DictItems = [];

    // Where collected goods fly to.
    public Transform trsFlyCoin => m_ItemCoins.TransIcon;
    public Transform trsFlyGem => m_ItemGems.TransIcon;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnClose.Clicked.Add(HometownMgr.S.BackToMainGame);
        m_BtnClaim.Clicked.Add(HometownMgr.S.TakeAllBuildProduction);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnHometownResUpdated, OnHometownResUpdated);
        RegisterEvent(EventID.OnHometownBuildingUnlock, OnHometownBuildingUnlock);
        RegisterEvent(EventID.OnHometownBuildingProd, OnHometownBuildingProdUpdate);
        RegisterEvent(EventID.OnHometownBuildingTakeReward, OnHometownBuildingTakeReward);
        // Hands over the panel's root, which is made invisible until the curtain has closed.
        HometownMgr.S.SetHometown(Object);
        GamingPropertyItem.ShowPurse(this, m_ItemCoins, m_ItemGems, m_ItemTickets);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        ShowStock();
        DataAnalysisMgr.S.PushOpenPanel(uiName, ZOVA.ThinkingData);
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Brings back the bar that HometownMgr closed when the town arrived.
        UIMgr.S.OpenPanel(UIID.BottomBarPanel);
    }

    protected override int OnBackKeyDown()
    {
        // The same way out as the close button, so that the town goes behind the curtain. The key
        // counts as handled and closes nothing else.
        HometownMgr.S.BackToMainGame();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }

    void OnHometownResUpdated(int key, params object[] args) => ShowStock();

    /// <summary>Whatever comes in may be what a building was waiting for.</summary>
    void ShowStock()
    {
        var stock = HometownInfoMgr.data.resData;
        m_ItemWoodBlock.SetValue(stock.GetItemCount((int)ItemTypeEnum.WoodSquare));
        m_ItemWoodBoard.SetValue(stock.GetItemCount((int)ItemTypeEnum.WoodBoard));
        m_ItemWoodFBoard.SetValue(stock.GetItemCount((int)ItemTypeEnum.FineWood));
        // The lock over a hammer depends on the stock, so the signs are redrawn together with the
        // counters.
        ShowBuildings();
    }

    void OnHometownBuildingUnlock(int key, params object[] args) => ShowBuildings();

    /// <summary>
    /// One unlocking can open the way for other buildings that name it as a predecessor, so all
    /// signs are redrawn.
    /// </summary>
    void ShowBuildings()
    {
        foreach (var building in m_DictItems.Values)
            building.UpdateInfo();
    }

    void OnHometownBuildingProdUpdate(int key, params object[] args)
    {
        if (args.Length > 0 && m_DictItems.TryGetValue(args.Int(0), out var building))
            building.UpdateInfo();
    }

    void OnHometownBuildingTakeReward(int key, params object[] args)
    {
        // Redraws the emptied sign first, even if nothing can fly. The flight is only for show:
        // TakeBuildingProduction has already added the goods before it sends this event.
        OnHometownBuildingProdUpdate(key, args);
        if (args.Length == 0 || !m_DictItems.TryGetValue(args.Int(0), out var building) || GameCamMgr.S.mainCam is not { } camera)
            return;
        var from = CustomExtensions.ScenePosToUIPos(camera, UIMgr.S.uiRoot.uiCamera, building.followPosition);
        // Null without a configuration; then, as for goods other than coins and gems, nothing
        // flies.
        var type = HometownInfoMgr.data.buildData.GetData(args.Int(0)).GetConf()?.rewardType;
        if (type == ItemTypeEnum.Coin)
            WorldTopUIPanel.S.FlyCoins(from, trsFlyCoin.Position);
        else if (type == ItemTypeEnum.Gem)
            WorldTopUIPanel.S.FlyGems(from, trsFlyGem.Position);
    }

    /// <summary>Shows over a building what it has ready, or what its site needs.</summary>
    /// <param name="offsetY">How high above it, in units of the world.</param>
    public void SetBuildItem(int id, Transform trs, float offsetY)
    {
        // A second call for the same id only refreshes the sign; its place stays as first set.
        if (m_DictItems.TryGetValue(id, out var building))
        {
            building.UpdateInfo();
            return;
        }
        building = Templates.Instantiate(m_ItemBase, Transform);
        building.Object.Name = $"{id}";
        // Below the counters, in the order in which they come.
        building.Transform.SiblingIndex = m_DictItems.Count;
        building.Object.SetActive(true);
        building.worldOffset = Vector3.UnitY * offsetY;
        building.followPosition = trs.Position;
        building.SetItemInfo(id);
        // Added last, because the sibling index above takes the count before this sign: 0 for the
        // first, 1 for the second.
        m_DictItems.Add(id, building);
    }
}
