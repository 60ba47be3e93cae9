using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A save root that counts the days since it began. They turn at midnight.</summary>
public abstract class DatedRoot : IDataClass
{
    public string strFirstStartTime = "";

    /// <summary>0 on the first day; below 0 if the player has put his clock back before it.</summary>
    public int GetPassDay() => (int)(Clock.WallTime - SavedTime.Read(strFirstStartTime)!.Value).TotalDays;

    /// <summary>If the first day is not known, the count goes on from the last day that was recorded.</summary>
    protected void StampFirstDay(int lastDay)
    {
        if (SavedTime.Read(strFirstStartTime) == null)
            strFirstStartTime = Clock.WallTime.Date.AddDays(-Math.Max(0, lastDay)).ToStringEx();
    }
}
