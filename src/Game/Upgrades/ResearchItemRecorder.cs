using System.Collections.Generic;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The research that is done and the one under way.</summary>
public sealed class ResearchItemRecorder : DataDirtyHandler
{
    const int Nothing = -1;

    public List<int> lstItems = [];
    /// <summary>What is under way, if it is above 0.</summary>
    public int currentItem = Nothing;
    public string? currentFinishTS;
    /// <summary>How often the one under way can still be sped up.</summary>
    public int boostLimitCount;

    /// <summary>In seconds; 0 if nothing is under way, below 0 once the time is over.</summary>
    public int GetTimeLeft() =>
        (int)this.SecondsUntil(ref currentFinishTS, TDResearchConfTable.Find(currentItem)?.duration ?? double.PositiveInfinity);

    public bool IsResearchDone(int id) => lstItems.Contains(id);

    /// <summary>All of them are done, and the building, if one is asked for, works on the map that is being played.</summary>
    public bool IsResearchUnlock(List<int> preConditions, int preBuildingId) =>
        preConditions.Intersect(lstItems).Count() >= preConditions.Count
            && (preBuildingId <= 0 || FarmMgr.S.GetAcitveBuilding(preBuildingId) != null);

    public void DoItemResearch(int id, int duration, int boostLimit)
    {
        (currentItem, boostLimitCount, currentFinishTS) = (id, boostLimit, SavedTime.In(duration));
        EventSystem.S.Send(EventID.OnResearchStart, id);
        SetDataDirty();
    }

    public void DoBoost(int seconds)
    {
        if (string.IsNullOrEmpty(currentFinishTS) || boostLimitCount <= 0)
            return;
        if (SavedTime.Read(currentFinishTS) is not { } finish)
        {
            Log.e("datetime error: " + currentFinishTS);
            return;
        }
        currentFinishTS = SavedTime.Write(finish.AddSeconds(-seconds));
        boostLimitCount--;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnResearchStart, currentItem);
    }

    public void FinishCurResearch()
    {
        if (currentItem <= 0)
            return;
        ForceAddItem(currentItem);
        currentFinishTS = null;
        EventSystem.S.Send(EventID.OnResearchFinish, currentItem);
        currentItem = Nothing;
        SetDataDirty();
    }

    public void ForceAddItem(int id)
    {
        if (IsResearchDone(id))
            return;
        lstItems.Add(id);
        SetDataDirty();
    }
}
