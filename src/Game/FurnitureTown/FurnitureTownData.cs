using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The town of the furniture world and what its customers think of it.</summary>
public sealed class FurnitureTownData : IDataClass
{
    [Reach(1, typeof(TDTownTable))]
    public int level = 1;
    /// <summary>The experience of older saves.</summary>
    public int reviewExp;
    [Reach(0, typeof(TDFurnitureReviewConfTable))]
    public int reviewLvl;
    public long reviewExpLong;

    public override void OnDataLoadFinish()
    {
        level = Math.Max(1, level);
        SetDataDirty();
    }

    public void AddLevel()
    {
        level++;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnFurnitureTownLevelUp);
    }

    /// <summary>What the next review level takes; none at the last one.</summary>
    public TDFurnitureReviewConf? GetCurLvlReviewConf() => TDFurnitureReviewConfTable.GetData(reviewLvl + 1);

    /// <summary>At most a hundredth of what the level takes.</summary>
    public void AddReviewExp(long count)
    {
        if (GetCurLvlReviewConf() is not { } level)
            return;
        reviewExpLong += Math.Min(count, level.needExp / 100);
        SetDataDirty();
        EventSystem.S.Send(EventID.OnFurnitureReviewExp);
    }

    public bool IsReviewUpgrable() => GetCurLvlReviewConf() is { needExp: >= 0 } level && reviewExpLong >= level.needExp;

    public void AddReviewLevel()
    {
        reviewLvl++;
        (reviewExp, reviewExpLong) = (0, 0);
        SetDataDirty();
    }
}
