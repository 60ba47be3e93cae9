using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// What stands beside the track, what it pays, and the way from stage to stage.
public sealed partial class RailwayMgr
{
    const float PaySeconds = 0.3f;

    readonly Dictionary<int, RailAroundItemCtrller> m_DictAroundItems = [];
    SceneObject? m_ObjItemsRoot;
    int m_FinishedAroundItemsCount;
    /// <summary>The farthest ring on which anything has stood so far.</summary>
    float m_MaxItemDistance;

    IEnumerator CreateItems()
    {
        var name = $"Pre_Railway_Items{Data.railwayMapIndex}";
        Data.stageData.CheckStageName(name);
        m_DictAroundItems.Clear();
        m_FinishedAroundItemsCount = 0;
        var operation = AddressableResMgr.S.InstantiateAsync(name, static (_, _) => { }, m_ObjRoot!.Transform);
        yield return Wait.For(() => operation.IsDone);
        m_ObjItemsRoot = operation.Result as SceneObject;
        // Without anything beside it, the track grows until the stage is over.
        foreach (var (id, item) in (m_ObjItemsRoot?.GetAllBelow<RailAroundItemCtrller>() ?? []).Index())
        {
            item.Object.Name = id.ToString();
            m_DictAroundItems.Add(id, item);
            m_MaxItemDistance = MathF.Max(m_MaxItemDistance, RailwayUtils.GetItemMaxRange(item.Transform));
        }
        foreach (var (id, item) in m_DictAroundItems)
            item.UpdateHp(id, (float)Data.stageData.GetItemInfo(id, item.curHp).leftHp);
    }

    public RailAroundItemCtrller? GetAroundItemById(int id) => m_DictAroundItems.GetValueOrDefault(id);

    /// <summary>What the track has closed in can no longer be reached: it goes, unpaid.</summary>
    void RecoverItemByExpand()
    {
        var range = int.MaxValue;
        var node = m_LinkedLstRoadNodes.first!;
        for (var i = m_LinkedLstRoadNodes.nodeCount; i > 0; i--, node = node.next)
            range = Math.Min(range, node.GetMaxRange());
        foreach (var item in m_DictAroundItems.Values)
            if (item.curHp > 0 && RailwayUtils.GetItemMaxRange(item.Transform) <= range + 0.5f)
                item.UpdateHp(0);
    }

    /// <summary>Something is gone.</summary>
    public void AddFinishedItem()
    {
        m_FinishedAroundItemsCount++;
        CheckItemsFinish();
    }

    /// <summary>Tells again that the stage is over, too: the player may not have been there.</summary>
    public void CheckItemsFinish()
    {
        if (isStageOver || m_IsLoaded && m_DictAroundItems.Count > 0 && m_FinishedAroundItemsCount >= m_DictAroundItems.Count)
            ForceReloadContent();
    }

    void ForceReloadContent()
    {
        isStageOver = true;
        m_IsRunning = m_Touching = false;
        m_MoveHandlers.ForEach(static car => car.PauseMove());
        SetSteam();
        EventSystem.S.Send(EventID.OnRailwayAllItemsFinished);
    }

    /// <summary>Pays for something that has been cleared away.</summary>
    public void GetAroundItemReward(Vector3 position, ItemTypeEnum type)
    {
        if (TDRailwayLevelConfTable.Find(Data.railwayMapIndex)?.dictItemInfos.TryGetValue((int)type, out var value) != true)
            return;
        if (type is ItemTypeEnum.Coin or ItemTypeEnum.LuckyCoin)
            (type, value) = (ItemTypeEnum.Coin, MathF.Max(1, value * Gifts.CoinPrice));
        var amount = (long)value;
        if (isInRailwayScene)
        {
            WorldNormalUIPanel.S.ShowPropReward(position, type, amount);
            Rewards.PayLater(amount, type, PaySeconds, "railwayItem");
        }
        else
            PackMgr.S.AddPlayerItem(amount, type, "railwayItem");
    }

    /// <summary>The stage's reward has been taken: on to the next.</summary>
    public void FinishMap()
    {
        // Who is just leaving finds the stage as it is when he comes back.
        if (!isStageOver || !isInRailwayScene && UIMgr.S.IsPanelWanted(UIID.CrossPanel))
            return;
        UIMgr.S.OpenTopPanel(UIID.CrossPanel, null, (Action)(() =>
        {
            Data.AddMapLvl();
            StartRoutine(ReloadMapContent());
        }));
        GameReports.Send(Define.EVENT_ENTERRAILWAY);
    }

    /// <summary>New land, and on it the first ring of track again.</summary>
    IEnumerator ReloadMapContent()
    {
        Data.ResetMapData();
        Rewards.Keep();
        ResetExpand();
        m_IsLoaded = m_IsRunning = isStageOver = false;
        m_TrsRailwayRoot!.Object.Destroy();
        m_ObjItemsRoot?.Destroy();
        m_LinkedLstRoadNodes.Clear();
        yield return null;
        CreateRailway();
        PlaceTrain(m_LinkedLstRoadNodes.first!);
        if (isInRailwayScene)
            AimAnew();
        yield return CreateItems();
        yield return Wait.Seconds(PaySeconds);
        m_IsLoaded = true;
        EventSystem.S.Send(EventID.OnSceneLoaded);
        EventSystem.S.Send(EventID.OnRailwayNewMapLvlStarted);
        GameReports.Send(Define.EVENT_RAILWAY_STAGE, ("p_stage", Data.railwayMapIndex), ("p_stage_round", Data.railwayMapRound));
    }
}
