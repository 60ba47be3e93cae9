using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A building of the hometown. Without a configuration it counts as full.</summary>
public sealed class HometownBuildingInfoRecorder : DataDirtyHandler
{
    public int id;
    public int unlockState;
    /// <summary>What waits to be collected.</summary>
    public long prodAmount;
    public string? nextProdTime;

    HometownBuildConf? m_Conf;

    public HometownBuildConf? GetConf() => m_Conf ??= HometownMgr.S.dataSO?.GetBuildConfById(id);

    public bool IsFullProd()
    {
        if (GetConf() is not { } conf)
            return true;
        prodAmount = Math.Min(prodAmount, conf.rewardLimit);
        return prodAmount == conf.rewardLimit;
    }

    /// <summary>In seconds; below 0 once the time has come.</summary>
    public double GetProdLeftTime() => this.SecondsUntil(ref nextProdTime, GetConf()?.rewardDuration ?? double.PositiveInfinity);

    public void AddProdAmount()
    {
        if (GetConf() is not { } conf)
            return;
        if (prodAmount < conf.rewardLimit)
            prodAmount += conf.rewardAmount;
        nextProdTime = SavedTime.In(conf.rewardDuration);
        SetDataDirty();
        EventSystem.S.Send(EventID.OnHometownBuildingProd, id);
    }

    /// <summary>The first production is ready at once.</summary>
    public void Unlock()
    {
        if (GetConf() is not { } conf)
            return;
        (unlockState, prodAmount, nextProdTime) = (1, conf.rewardAmount, SavedTime.In(conf.rewardDuration));
        SetDataDirty();
    }

    public long TakeProduction()
    {
        if (unlockState == 0 || prodAmount == 0)
            return 0;
        var amount = prodAmount;
        prodAmount = 0;
        // The time in which it was full pays nothing.
        if (GetProdLeftTime() < 0)
            nextProdTime = SavedTime.In(0);
        SetDataDirty();
        return amount;
    }

    /// <summary>Pays each period that ended while the game was closed. The one under way goes on.</summary>
    public void CheckOfflineProduction()
    {
        if (SavedTime.Read(nextProdTime) is not { } next || IsFullProd() || GetProdLeftTime() > 0)
            return;
        var (duration, amount, limit) = (m_Conf!.rewardDuration, m_Conf.rewardAmount, m_Conf.rewardLimit);
        var periods = 1 + (long)(-GetProdLeftTime() / duration);
        prodAmount = Math.Min(prodAmount + amount * periods, limit);
        nextProdTime = SavedTime.Write(next.AddSeconds(periods * duration));
        SetDataDirty();
    }
}
