using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// What the player has to do at a place, as the event <see cref="EventID.OnCheckFarmGuideStepFinish"/> tells
/// it: the kind, the land or the goods, the count.
/// </summary>
sealed class FarmGuideGoal
{
    int thing, count;

    public FarmGuideTriggerType Type { get; set; }

    /// <param name="index">Where the land or the goods stand.</param>
    public void Read(object?[] param, int index)
    {
        if (param.Length > index)
            thing = param.Int(index);
        if (param.Length > index + 1)
            count = param.Int(index + 1);
    }

    /// <summary>The event is about something of this kind.</summary>
    public bool IsMeant(object[] args) => args is [int or FarmGuideTriggerType, ..] && args.Int(0) == (int)Type;

    /// <param name="exactly">More is not enough.</param>
    public bool IsReached(object[] args, bool exactly = false) =>
        args.Length > 1 && args.Int(1) == thing
            && (Type != FarmGuideTriggerType.Havest || args.Length > 2 && (exactly ? args.Int(2) == count : args.Int(2) >= count));
}

/// <summary>What a step of the farm waits for.</summary>
public enum FarmGuideTriggerType { Unlock, Sell, Havest, LittleGameFinish, Event }
