using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The mines beside the railway, which give ore and are built out while the player is away. The saved moment at which a level
/// is reached is what counts; the countdowns follow it whenever they have stood still.
/// </summary>
public sealed partial class RailwayMgr
{
    readonly Dictionary<int, RailwayMineTimeItem> m_DictMineTimeCounts = [];

    /// <summary>The timer that makes the mines work; -1 while they rest.</summary>
    int m_RailMineTimeCounter = -1;

    static RailwayMineData Mines => RailwayInfoMgr.data.mineData;

    void InitMine()
    {
        foreach (var id in TDRailwayMineConfTable.GetDictLvlConfs().Keys)
            Mines.GetItemInfo(id);
        foreach (var mine in Mines.lstItems)
            if (mine.IsUpgrading() && !FollowSavedTime(mine))
                FinishUpgrade(mine);
        EventSystem.S.Register(EngineEventID.OnApplicationPauseChange, OnPauseChange);
        ResumeMine();
    }

    public void PauseMine()
    {
        if (m_RailMineTimeCounter > 0)
            Timer.S.Cancel(m_RailMineTimeCounter);
        m_RailMineTimeCounter = -1;
    }

    public void ResumeMine()
    {
        if (m_RailMineTimeCounter >= 0)
            return;
        CatchUp();
        m_RailMineTimeCounter = Timer.S.Post2Really(OnMineTimerTick, 1, -1);
    }

    /// <summary>The window was minimised for a while.</summary>
    void OnPauseChange(int key, params object[] args) => CatchUp();

    void CatchUp()
    {
        foreach (var mine in Mines.lstItems)
            if (mine.IsUpgrading())
                FollowSavedTime(mine);
    }

    /// <summary>False if the moment has passed.</summary>
    bool FollowSavedTime(RailwayMineItemInfoRecorder mine)
    {
        var left = mine.SecondsUntil(ref mine.upgradeFinishTimestamp, mine.GetConf()?.upgradeDuration ?? 0);
        if (m_DictMineTimeCounts.TryGetValue(mine.id, out var countdown))
            countdown.UpdateLeftTime(left);
        else if (left > 0)
            m_DictMineTimeCounts.Add(mine.id, new(mine.id, left));
        return left > 0;
    }

    static void FinishUpgrade(RailwayMineItemInfoRecorder mine)
    {
        mine.SetUpgradeTime("");
        mine.AddLvl();
    }

    void OnMineTimerTick(int count)
    {
        foreach (var countdown in m_DictMineTimeCounts.Values)
            countdown.TickTime(1);
        foreach (var countdown in m_DictMineTimeCounts.Values.Where(static countdown => countdown.leftTime <= 0).ToArray())
        {
            m_DictMineTimeCounts.Remove(countdown.id);
            FinishUpgrade(Mines.GetItemInfo(countdown.id));
            EventSystem.S.Send(EventID.OnRailwayMineLvlUp, countdown.id);
        }
        foreach (var mine in Mines.lstItems)
            mine.GenProfit();
    }

    /// <summary>In seconds; 0 if the mine is not being upgraded.</summary>
    public double GetCurrentUpgradeLeftTime(int id) => m_DictMineTimeCounts.GetValueOrDefault(id)?.leftTime ?? 0;

    /// <summary>Pays, and sends the miners down. Nothing happens if they are at work, or if the player cannot pay.</summary>
    public void DoMineUpgrade(int id)
    {
        var mine = Mines.GetItemInfo(id);
        if (!mine.IsAffordable() || mine.GetConf() is not { } conf)
            return;
        PackMgr.S.AddPlayerItem(-conf.upgradeCostVal, (ItemTypeEnum)conf.upgradeCostType);
        mine.SetUpgradeTime(SavedTime.In(conf.upgradeDuration));
        m_DictMineTimeCounts[id] = new(id, conf.upgradeDuration);
        Rewards.Keep();
        EventSystem.S.Send(EventID.OnRailwayMineStartUpgrade, id);
    }

    /// <summary>An ad takes time off. If none is left, the level comes within a second.</summary>
    public void BoostMineTime(int id)
    {
        var mine = Mines.GetItemInfo(id);
        if (!mine.IsUpgrading() || mine.GetConf() is not { } conf || !m_DictMineTimeCounts.TryGetValue(id, out var countdown))
            return;
        countdown.TickTime(conf.adBoostSec);
        var isOver = mine.BoostUpgradeTime(conf.adBoostSec);
        if (isOver)
        {
            countdown.UpdateLeftTime(0);
            // Until the level is there, the mark has to stand: it tells a restart, and a second payment, what is paid.
            mine.SetUpgradeTime(SavedTime.In(0));
        }
        Rewards.Keep();
        EventSystem.S.Send(EventID.OnRailwayMineBoost, id, isOver);
    }
}

/// <summary>Counts down to the next level of a mine.</summary>
public sealed class RailwayMineTimeItem(int id, double leftTime)
{
    public int id { get; } = id;
    /// <summary>In seconds.</summary>
    public double leftTime { get; private set; } = leftTime;

    public void UpdateLeftTime(double t) => leftTime = t;
    public void TickTime(double v) => leftTime -= v;
}
