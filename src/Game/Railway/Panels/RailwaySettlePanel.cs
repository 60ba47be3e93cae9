/*
 * Moves managers between the list at home and the seats of the train. The list is built once with
 * the panel; afterwards a pick takes a row out and a rest puts one in, so the dictionary, the rows
 * on screen and the wagons' settleId must change together. Rows and seats only send events, which
 * are handled here: the data is written first, then ShowChange draws it.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Who rides on the train. A tap on a manager at home seats him on the first free wagon, a tap on a seat sends him home.</summary>
public class RailwaySettlePanel : FeaturePanel
{
    [Authored] public MgrListGroup m_GroupIdle = null!;
    [Authored] public RailwaySettleMgrIdleItem m_IdleItemBase = null!;

    /// <summary>Says that nobody is left at home.</summary>
    [Authored] public SceneObject m_ObjIdleNull = null!;

    /// <summary>In the order of the wagons.</summary>
    [Authored] public RailwaySettleMgrWagonItem[] m_WagonItems = null!;

    /// <summary>By the manager's id.</summary>
    readonly Dictionary<int, RailwaySettleMgrIdleItem> m_DictIdleItems = [];

    static RailWagonData Train => RailwayInfoMgr.data.wagonData;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        for (var i = 0; i < m_WagonItems.Length; i++)
            m_WagonItems[i].DoInit(this, i);
        // At home is whoever has at least level 1 and sits on no wagon.
        foreach (var manager in TDManagerConfTable.dataList)
            if (WorldInfoMgr.data.mapData.commonMgrData.GetMgrData(manager.id) is { lvl: > 0 }
                && !Train.lstWagonInfos.Exists(wagon => wagon.settleId == manager.id))
                AddIdle(manager);
        ShowNote();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnMgrUpgrade, UpdateMgrInfo);
        RegisterEvent(EventID.Back2Stage, (_, _) => HideSelfWithAnim());
        RegisterEvent(EventID.OnRailwayMgrPick, OnRailwayMgrPick);
        RegisterEvent(EventID.OnRailwayMgrRest, OnRailwayMgrRest);
        RegisterEvent(EventID.OnRailwayLvlUp, OnRailwayLvlUp);
        ShowWagons();
    }

    protected override void GoBack()
    {
        base.GoBack();
        EventSystem.S.Send(EventID.ResetBottom2Stage);
    }


    void AddIdle(TDManagerConf manager)
    {
        var item = Templates.Instantiate(m_IdleItemBase, m_GroupIdle.m_TrsGroupRoot);
        // The first ride is explained by these names.
        item.Object.Name = $"{m_DictIdleItems.Count + 1}";
        item.Object.SetActive(true);
        item.DoInit(this, manager);
        // Throws if the id is already there, so callers add only managers who have no row.
        m_DictIdleItems.Add(manager.id, item);
    }

    void ShowNote()
    {
        m_ObjIdleNull.SetActive(m_DictIdleItems.Count == 0);
        // The label has two texts: one for a train with riders, one for a train without any.
        var isManned = Train.lstWagonInfos.Exists(static wagon => wagon.settleId > 0);
        m_ObjIdleNull.GetBelow<Label>()?.Text = TDLanguageTable.Get(isManned ? "Text_RailwayNobody" : "Guide_railnobody");
    }

    /// <summary>First all seats, then what links them: a wagon may have come since the last look.</summary>
    void ShowWagons()
    {
        Array.ForEach(m_WagonItems, static seat => seat.SetInfo());
        Array.ForEach(m_WagonItems, static seat => seat.CheckLine());
    }

    void OnRailwayLvlUp(int key, params object[] args) => ShowWagons();

    void UpdateMgrInfo(int key, params object[] args)
    {
        // Seated managers have no row and are not touched.
        foreach (var manager in m_DictIdleItems.Values)
            manager.SetDynamicInfo();
    }

    void OnRailwayMgrPick(int key, params object[] args)
    {
        // The seat is sought before the row is removed. On a full train the search fails first,
        // and the manager stays in the list.
        if (args.Length == 0 || Train.lstWagonInfos.Find(static wagon => wagon is { unlocked: > 0, settleId: <= 0 }) is not { } seat
            || !m_DictIdleItems.Remove(args.Int(0), out var manager))
            return;
        seat.SetSettleId(args.Int(0));
        manager.Object.Destroy();
        ShowChange();
        // Wagons count from 1 and the array from 0: wagon 2 is entry 1.
        m_WagonItems[seat.index - 1].Welcome();
    }

    void OnRailwayMgrRest(int key, params object[] args)
    {
        // Takes the manager's id out of the seat before it is emptied below; an empty or unknown
        // seat ends here.
        if (args.Length == 0 || Train.GetWagonInfo(args.Int(0)) is not { settleId: > 0 and var manager } seat)
            return;
        // Any settleId of 0 or less counts as free.
        seat.SetSettleId(-1);
        // A second row for the same manager would break the dictionary.
        if (!m_DictIdleItems.ContainsKey(manager) && TDManagerConfTable.GetData(manager) is { } conf)
            AddIdle(conf);
        ShowChange();
    }

    void ShowChange()
    {
        // Both read the wagon data, so the settleId has to be set before this is called.
        ShowWagons();
        ShowNote();
        Rewards.Keep();
    }
}
