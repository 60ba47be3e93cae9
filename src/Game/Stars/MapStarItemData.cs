using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The stars of a map, and which of their rewards were taken.</summary>
public sealed class MapStarItemData : MapRecord
{
    const int NotTaken = -1, Taken = 1;
    /// <summary>Every map begins at level 1, so that has no reward.</summary>
    public const int FirstRewardedLevel = 2;

    [Reach(1, typeof(TDMapStarLevelTable))]
    public int starLevel = 1;
    /// <summary>Gathered towards the next level.</summary>
    public int starExp;
    // One entry for each level, from level 1 on.
    public List<int> lstStarRewardState = [];
    public List<int> lstPassportReward1State = [];
    public List<int> lstPassportReward2State = [];
    public List<int> lstPassportReward3State = [];

    List<int>[] AllRewards => [lstStarRewardState, lstPassportReward1State, lstPassportReward2State, lstPassportReward3State];

    public override void SetMapIndex(int id)
    {
        base.SetMapIndex(id);
        foreach (var states in AllRewards)
            if (states.Count == 0)
                Pad(states);
    }

    /// <summary>There may be more levels than when the game was saved.</summary>
    public void PadRewards() => Array.ForEach(AllRewards, Pad);

    static void Pad(List<int> states)
    {
        while (states.Count < TDMapStarLevelTable.count)
            states.Add(NotTaken);
    }

    public void AddMapExp(int amount)
    {
        starExp += amount;
        EventSystem.S.Send(EventID.OnMapStarExpChange, mapId);
        CheckLevelUp();
        SetDataDirty();
    }

    /// <summary>-1 at the last level.</summary>
    public int GetStarLevelUpNeedExp() =>
        starLevel < TDMapStarLevelTable.count ? TDMapStarLevelTable.GetData(starLevel + 1)?.exp ?? -1 : -1;

    /// <summary>Level by level, each with all that it brings.</summary>
    public void CheckLevelUp()
    {
        while (GetStarLevelUpNeedExp() is >= 0 and var need && starExp >= need)
        {
            starExp -= need;
            starLevel++;
            SetDataDirty();
            CheckFunctionUnlock();
            CheckMapUnlock();
            PlayerProperties.Report(PlayerProperties.Level, starLevel);
            EventSystem.S.Send(EventID.OnMapStarLevelUp, mapId);
            EventSystem.S.Send(EventID.OnMapStarExpChange, mapId);
        }
    }

    /// <summary>Opens the features whose records must know it.</summary>
    public void CheckFunctionUnlock()
    {
        if (BotToggleHelper.GetFunctionUnlock(FunctionType.Railway) && !RailwayInfoMgr.data.unlocked)
            RailwayInfoMgr.data.SetUnlock();
        if (BotToggleHelper.GetFunctionUnlock(FunctionType.RoleHouse)
            && WorldInfoMgr.data.mapData.mapStarData is { unlockPlayerHouse: false } stars)
            stars.UnlockPlayerHouse();
        if (BotToggleHelper.GetFunctionUnlock(FunctionType.DiamondWorkshop))
            PlayerInfoMgr.data.bonusData.SetGemProviderState();
    }

    public void CheckMapUnlock()
    {
        var maps = WorldInfoMgr.data.mapData;
        foreach (var map in (ReadOnlySpan<int>)[1, 2, MapData.FurnitureWorld])
            if (BotToggleHelper.GetMapUnlockLevel(map, out var needMap) <= maps.GetMapStarLevel(needMap))
                maps.AddPlayLevel(map);
    }

    public bool StarRewardUnlock(int level) => starLevel >= level;

    public MapStarRewardState GetStarRewardState(int level) => StateOf(lstStarRewardState, level);
    public MapStarRewardState GetPassportRewardState(int level, PassportType track) => StateOf(RewardsOf(track), level);

    MapStarRewardState StateOf(List<int>? states, int level) =>
        states == null || !StarRewardUnlock(level) ? MapStarRewardState.Locked
            : states[level - 1] == Taken ? MapStarRewardState.Got : MapStarRewardState.CanGet;

    List<int>? RewardsOf(PassportType track) => track switch
    {
        PassportType.Free => lstPassportReward1State,
        PassportType.Ad => lstPassportReward2State,
        PassportType.Iap => lstPassportReward3State,
        _ => null,
    };

    int CountRewards(List<int> states)
    {
        var count = 0;
        for (var level = FirstRewardedLevel; level <= states.Count; level++)
            if (StateOf(states, level) == MapStarRewardState.CanGet)
                count++;
        return count;
    }

    public int GetUnRewardedStarRewardCount() => CountRewards(lstStarRewardState);

    public bool hasUsedPassport => lstPassportReward1State.Contains(Taken);

    /// <summary>The rewards for ads do not count: the pass offers them itself.</summary>
    public bool CanGetPassportReward() => CountRewards(lstPassportReward1State) + CountRewards(lstPassportReward3State) > 0;

    /// <summary>Takes the lowest reward that can be taken.</summary>
    public bool GetStarLevelReward(out int level)
    {
        for (level = FirstRewardedLevel; level <= lstStarRewardState.Count; level++)
            if (GetStarRewardState(level) == MapStarRewardState.CanGet)
            {
                GetStarLevelReward(level);
                return true;
            }
        level = 0;
        return false;
    }

    /// <summary>Does not ask whether it can be taken.</summary>
    public void GetStarLevelReward(int level)
    {
        lstStarRewardState[level - 1] = Taken;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnMapStarRewardGet, mapId);
    }

    /// <summary>Does not ask whether it can be taken. The pass pays it.</summary>
    public void GetPassportReward(int level, PassportType track)
    {
        if (RewardsOf(track) is { } states)
            states[level - 1] = Taken;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnPassportRewardGet);
    }
}
