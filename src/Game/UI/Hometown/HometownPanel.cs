/*
 * Shows player counters, building materials and one floating label per building while the hometown
 * is on screen. Coins, gems and tickets are read from PackMgr, materials from HometownInfoMgr, and
 * events tell the panel when to read them again. OnOpen registers those events and hands the
 * panel's object to HometownMgr; OnPanelOpen then fills the counters. Labels come from outside
 * through SetBuildItem and are kept by building id, so that later events can find them.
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
    /// Keyed by building id. SetBuildItem alone adds to it and nothing here removes a label, so an
    /// id keeps its label as long as the panel exists.
    /// </summary>
    readonly Dictionary<int, HometownBuildingItem> m_DictItems = [];

    static HometownPanel() => Statics.OnReset(() => trsFlyCoin = trsFlyGem = null);

    // Where collected goods fly to; none before the panel was opened for the first time.
    public static Transform? trsFlyCoin { get; set; }
    public static Transform? trsFlyGem { get; set; }

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnClose.Clicked.Add(HometownMgr.S.BackToMainGame);
        m_BtnClaim.Clicked.Add(HometownMgr.S.TakeAllBuildProduction);
        (trsFlyCoin, trsFlyGem) = (m_ItemCoins.TransIcon, m_ItemGems.TransIcon);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnHometownResUpdated, OnHometownResUpdated);
        RegisterEvent(EventID.OnHometownBuildingUnlock, OnHometownBuildingUnlock);
        RegisterEvent(EventID.OnHometownBuildingProd, OnHometownBuildingProdUpdate);
        RegisterEvent(EventID.OnHometownBuildingTakeReward, OnHometownBuildingProdUpdate);
        RegisterEvent(EventID.OnPackItemStack, OnPackItemStack);
        HometownMgr.S.SetHometown(Object);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        // SetValue writes the amount at once and tells the counter its kind, while later changes
        // run through CountTo. The "!" holds because CounterOf knows these three kinds.
        // SetCanAdd(false) turns off the way to the shop.
        foreach (var type in (ItemTypeEnum[])[ItemTypeEnum.Coin, ItemTypeEnum.Gem, ItemTypeEnum.AdTicket])
        {
            CounterOf(type)!.SetValue(PackMgr.S.GetPlayerPackItemCurrent(type), type);
            CounterOf(type)!.SetCanAdd(false);
        }
        ShowStock();
        DataAnalysisMgr.S.PushOpenPanel(uiName, ZOVA.ThinkingData);
    }

    protected override void OnClose()
    {
        base.OnClose();
        UIMgr.S.OpenPanel(UIID.BottomBarPanel);
    }

    protected override int OnBackKeyDown()
    {
        HometownMgr.S.BackToMainGame();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }

    /// <summary>
    /// Null stands for a kind without a counter here; OnPackItemStack relies on that to pass over
    /// other goods.
    /// </summary>
    GamingPropertyItem? CounterOf(ItemTypeEnum type) => type switch
    {
        ItemTypeEnum.Coin => m_ItemCoins,
        ItemTypeEnum.Gem => m_ItemGems,
        ItemTypeEnum.AdTicket => m_ItemTickets,
        _ => null,
    };

    void OnPackItemStack(int key, params object[] args)
    {
        // The event only tells which kind changed. The amount is read afresh, and CountTo does
        // nothing if it is the one already set.
        var type = PackMgr.ChangedOfPlayer(args);
        CounterOf(type)?.CountTo(PackMgr.S.GetPlayerPackItemCurrent(type));
    }

    void OnHometownResUpdated(int key, params object[] args) => ShowStock();

    /// <summary>Whatever comes in may be what a building was waiting for.</summary>
    void ShowStock()
    {
        var stock = HometownInfoMgr.data.resData;
        m_ItemWoodBlock.SetValue(stock.GetItemCount((int)ItemTypeEnum.WoodSquare));
        m_ItemWoodBoard.SetValue(stock.GetItemCount((int)ItemTypeEnum.WoodBoard));
        m_ItemWoodFBoard.SetValue(stock.GetItemCount((int)ItemTypeEnum.FineWood));
        // Labels are refreshed after the counters, all of them, since the event is not asked which
        // material changed.
        ShowBuildings();
    }

    void OnHometownBuildingUnlock(int key, params object[] args) => ShowBuildings();

    void ShowBuildings()
    {
        foreach (var building in m_DictItems.Values)
            building.UpdateInfo();
    }

    void OnHometownBuildingProdUpdate(int key, params object[] args)
    {
        // The first argument is the building's id. Without arguments, or for an id that has no
        // label yet, nothing happens.
        if (args.Length > 0 && m_DictItems.TryGetValue(args.Int(0), out var building))
            building.UpdateInfo();
    }

    /// <summary>Shows over a building what it has ready, or what its site needs.</summary>
    /// <param name="offsetY">How high above it, in units of the world.</param>
    public void SetBuildItem(int id, Transform trs, float offsetY)
    {
        // A known id is only refreshed: trs and offsetY are ignored then, and the label stays
        // where the first call put it.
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
        // The position is read once; a building that moves later needs a new value here.
        building.followPosition = trs.Position;
        building.SetItemInfo(id);
        // Added last, because the sibling index above is the count before adding: 0 for the first
        // label, 1 for the second.
        m_DictItems.Add(id, building);
    }
}
