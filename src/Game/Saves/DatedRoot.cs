using System;
using System.Globalization;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A save root that counts the days since it began. They turn at midnight.</summary>
public abstract class DatedRoot : IDataClass
{
    /// <summary>Who is that far in the future has not travelled or played a trick: his clock was wrong, and is right now.</summary>
    internal const int WrongClockDays = 3;

    public string strFirstStartTime = "";

    /// <summary>0 on the first day; below 0 if the player has put his clock back before it.</summary>
    public int GetPassDay() => (int)(Clock.WallTime - FirstDay!.Value).TotalDays;

    /// <summary>In local time, as midnights are.</summary>
    DateTime? FirstDay => DateTime.TryParse(strFirstStartTime, CultureInfo.InvariantCulture, out var day) ? day : null;

    /// <summary>For a day on which something was done: nobody waits longer for the next one than for a wrong clock.</summary>
    protected int DayThatCanBe(int day) => Math.Min(day, GetPassDay() + WrongClockDays);

    /// <summary>
    /// If the first day is not known, the count goes on from the last day that was recorded. After days that never were, today is the next.
    /// </summary>
    protected void StampFirstDay(int lastDay)
    {
        var isKnown = FirstDay != null;
        if (isKnown && lastDay - GetPassDay() <= WrongClockDays)
            return;
        strFirstStartTime = Clock.WallTime.Date.AddDays(-Math.Max(0, isKnown ? lastDay + 1 : lastDay)).ToStringEx();
        SetDataDirty();
    }
}
