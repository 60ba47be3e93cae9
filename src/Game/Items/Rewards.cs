using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Sees to it that the player gets what he has earned, once, however the game ends.</summary>
static class Rewards
{
    static OwedData Owed => WorldInfoMgr.data.owedData;

    /// <summary>It is his from now on. If it is not paid in this run of the game, it is at the next start.</summary>
    public static OwedReward Owe(long amount, ItemTypeEnum type, bool isReviewed = false)
    {
        var reward = new OwedReward { amount = amount, type = type, isReviewed = isReviewed };
        Owed.Add(reward);
        Keep();
        return reward;
    }

    /// <summary>More has been earned meanwhile. It is saved with the next save.</summary>
    public static void Raise(OwedReward reward, long amount)
    {
        reward.amount = amount;
        Owed.SetDataDirty();
    }

    /// <summary>False if it was paid or given up before.</summary>
    public static bool GiveUp(OwedReward reward)
    {
        Keep();
        return Owed.Remove(reward);
    }

    public static void Pay(OwedReward reward, int times = 1, string? source = null)
    {
        if (!GiveUp(reward))
            return;
        PackMgr.S.AddPlayerItem(reward.amount * times, reward.type, source);
        if (reward.isReviewed)
            WorldInfoMgr.data.furnitureTownData.AddReviewExp(reward.amount * times);
    }

    /// <summary>
    /// It is his already, but its counter shows it only after so many seconds. Cheap enough for what comes by
    /// the dozen: it is saved with the next save.
    /// </summary>
    public static void PayLater(long amount, ItemTypeEnum type, float seconds, string source)
    {
        var reward = new OwedReward { amount = amount, type = type };
        Owed.Add(reward);
        Tweens.Call(seconds, () =>
        {
            if (Owed.Remove(reward))
                PackMgr.S.AddPlayerItem(amount, type, source);
        });
    }

    /// <summary>What a world, or the last run of the game, did not get round to.</summary>
    public static void PayLeftovers()
    {
        foreach (var reward in Owed.lstRewards.ToArray())
            Pay(reward);
    }

    /// <summary>
    /// Saves all that the player has, with the marks of what he was paid, as soon as this frame is over. To be called after each purchase,
    /// prize and collected pile, as often as one likes.
    /// </summary>
    public static void Keep() => SavedGame.Save();
}
