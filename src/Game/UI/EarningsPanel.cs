using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Game;

/// <summary>
/// A window with something that the player has earned. He gets it once: when he takes it, or at the latest when the window closes.
/// </summary>
public abstract class EarningsPanel : AdOfferPanel
{
    readonly List<OwedReward> waiting = [];

    protected ItemTypeEnum m_Type { get; private set; }

    /// <summary>What waits to be taken.</summary>
    protected long m_Value => waiting.Sum(reward => reward.amount);

    protected override void ReportOpening() { }

    /// <summary>What waits already comes on top.</summary>
    protected void Offer(OwedReward reward)
    {
        if (reward.type != m_Type)
            Pay();
        m_Type = reward.type;
        waiting.Add(reward);
    }

    protected void Pay(int times = 1, string? source = null)
    {
        foreach (var reward in waiting.ToArray())
            Rewards.Pay(reward, times, source);
        waiting.Clear();
    }

    /// <summary>Nothing is left to be taken, and nothing is paid.</summary>
    protected void Empty()
    {
        foreach (var reward in waiting)
            Rewards.GiveUp(reward);
        waiting.Clear();
    }

    protected override void OnClose()
    {
        base.OnClose();
        Pay();
    }
}
