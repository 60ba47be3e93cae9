using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Something that the player has earned and not got yet.</summary>
public sealed class OwedReward
{
    public ItemTypeEnum type;
    public long amount;

    /// <summary>The furniture town has earned it, and gets a better name for it.</summary>
    public bool isReviewed;
}

/// <summary>
/// Rewards that wait in a window or fly to their counter. They are saved with the purse, so each is in exactly one of the two.
/// </summary>
public sealed class OwedData : DataDirtyHandler
{
    public List<OwedReward> lstRewards = [];

    public void Add(OwedReward reward)
    {
        lstRewards.Add(reward);
        SetDataDirty();
    }

    /// <summary>False if it was not owed any more.</summary>
    public bool Remove(OwedReward reward)
    {
        SetDataDirty();
        return lstRewards.Remove(reward);
    }
}
