/*
 * Presents a reward that is already owed and pays it out once or doubled. Open records the debt
 * and passes it along as the fourth argument; OnPanelOpen offers it and starts the drop and the
 * count. Both ways out end in Take, which sends the goods flying and has them paid when they land.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The player has won something: he takes it, or twice as much for an ad. Arguments: an <see cref="ItemTypeEnum"/>, the amount
/// and, if there is one, the counter to which it flies.
/// </summary>
[CoversWorld]
public class RewardAgainPanel : EarningsPanel
{
    /// <summary>
    /// CountSeconds times both the count and the fall of the heap, so they end together. FlySeconds
    /// delays the payment.
    /// </summary>
    const float FlySeconds = 0.3f, CountSeconds = 0.5f, DropHeight = 160;

    [Authored] public RewardAgainPanelItem m_ItemBase = null!;
    [Authored] public Button m_BtnGet = null!, m_BtnAgain = null!;

    Transform? m_TrsFly;

    /// <summary>It is his at once, also if the game ends before the window has come.</summary>
    public static void Open(ItemTypeEnum type, long amount, Transform? counter) =>
        UIMgr.S.OpenPanel(UIID.RewardAgainPanel, type, amount, counter!, Rewards.Owe(amount, type));

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnGet.Clicked.Add(Leave);
        m_BtnAgain.Clicked.Add(OnClickAgain);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args.Length < 2)
            return;
        // Open always fills four places, even with a null counter, so the debt is found in the
        // last one. Callers that pass only two or three arguments get a new debt here.
        Offer(args is [_, _, _, OwedReward owed] ? owed : Rewards.Owe(args.Long(1), args.Enum<ItemTypeEnum>(0)));
        m_TrsFly = args.Length > 2 ? args[2] as Transform : null;
        m_ItemBase.SetInfo(this, IconOf(m_Type), TextOf(m_Value));
        DropHeap();
        CountUp(m_Value);
    }

    void DropHeap()
    {
        var heap = m_ItemBase.m_ImgIcon.Transform;
        // A fall still under way is finished first; otherwise a point in mid-air would be taken
        // for the ground.
        Tweens.Kill(heap, complete: true);
        var ground = heap.LocalPosition;
        heap.LocalPosition += new Vector3(0, DropHeight, 0);
        heap.MoveLocallyTo(ground, CountSeconds).Eased(Ease.OutBounce).OnClock(TweenClock.Real);
    }

    static string TextOf(long amount) => "+" + LongToShortHelper.Long2ShortStr(amount);

    void CountUp(long amount)
    {
        var count = m_ItemBase.m_TxtCount;
        Tweens.Kill(count);
        // The last step shows the amount itself, since a double cannot hold every large long
        // exactly.
        Tweens.Value(0, 1, CountSeconds, share => count.Text = TextOf(share < 1 ? (long)(amount * (double)share) : amount))
            .Eased(Ease.OutCubic).OnClock(TweenClock.Real).For(count).OnComplete(() => count.Transform.Pulse());
    }

    static string IconOf(ItemTypeEnum type) => type switch
    {
        ItemTypeEnum.Coin => "shoppanel_gift_money_01",
        ItemTypeEnum.Crystal => "shoppanel_gift_crystal_01",
        ItemTypeEnum.Gem => "shoppanel_gift_diamond_01",
        _ => "",
    };

    /// <summary>
    /// Going back does not forfeit the reward: it is taken once.
    /// </summary>
    protected override void GoBack() => Take(1);


    void OnClickAgain()
    {
        // With nothing on offer no ad is started.
        if (m_Value > 0)
            PlayAd("RewardAgain", () => Take(2));
    }

    void Take(int times)
    {
        // The amount is held in a local, as it is still needed after Empty. For 50 and times 2,
        // 100 are sent. Without an offer the window merely closes.
        if (m_Value is > 0 and var amount)
        {
            Empty();
            AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PURCHASE, replace: false);
            Fly();
            LatePayment.Send(amount * times, m_Type, FlySeconds);
        }
        HideSelfWithAnim();
    }

    void Fly()
    {
        // Only the flight is left out when there is no counter, or for kinds other than coins and
        // gems; the payment follows all the same.
        if (!m_TrsFly.Exists())
            return;
        var from = m_ItemBase.Transform.Position;
        if (m_Type == ItemTypeEnum.Gem)
            WorldTopUIPanel.S.FlyGems(from, m_TrsFly.Position);
        else if (m_Type == ItemTypeEnum.Coin)
            WorldTopUIPanel.S.FlyCoins(from, m_TrsFly.Position);
    }
}

/// <summary>What was won, and how much of it.</summary>
public class RewardAgainPanelItem : ShopRewardItem;
