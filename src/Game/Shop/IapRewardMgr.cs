using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Gives the player what he bought.</summary>
public sealed partial class IapRewardMgr : TSingleton<IapRewardMgr>
{
    const string m_SubsProduct = "2001", Subscribed = "is_subscribed";
    const int DailyGems = 150;

    bool m_IsSubscribed;

    /// <summary>Walks faster, sees no ads between tasks and gets gems every day.</summary>
    public bool IsSubscribed => m_IsSubscribed;

    /// <summary>The player has got a product. What it changes is in the records already.</summary>
    public Listeners Granted { get; } = new();

    /// <summary>Every product of the game.</summary>
    public IapItemSO? itemConf { get; private set; }

    /// <summary>More than one gift bag; the large ones of the sale count twice.</summary>
    public bool IsBagPurchased => itemConf?.productConfs.Where(bag => bag.type == IapItemTypeEnum.GiftBag && HasBought(bag.productId))
        .Sum(bag => bag.productId.Contains("blackfriday_") ? 2 : 1) > 1;

    public static bool HasBought(string bag) => Preferences.GetInt(Define.KEY_IAP_GIFTBAG + bag) != 0;

    public void Init()
    {
        itemConf = Assets.Get<IapItemSO>("Config/IapItemConfig");
        m_IsSubscribed = Preferences.GetInt(Subscribed) != 0;
    }

    /// <summary>The player buys a product; what he gets is his at once.</summary>
    public void OnPurchaseSuccess(string productId)
    {
        if (!LocalStore.Sell(productId))
        {
            FloatMessage.S.ShowMsg(
                LocalStore.GetWait(productId) > 1 ? LocalStore.GetPrice(productId) : TDLanguageTable.Get("Match_remain_des"));
            return;
        }
        if (productId == m_SubsProduct)
        {
            m_IsSubscribed = true;
            Preferences.Set(Subscribed, 1);
        }
        else
            GetReward(productId, free: false);
        UpdateSubscribeState();
        Rewards.Keep();
    }

    /// <summary>Whoever shows what can be bought looks again.</summary>
    public void UpdateSubscribeState() => EventSystem.S.Send(EventID.OnUpdateSubscribe);

    /// <summary>The gems of the day, if the player is a subscriber.</summary>
    public void GetSubscribeReward()
    {
        var bonus = PlayerInfoMgr.data.bonusData;
        if (!m_IsSubscribed || bonus.dailySubscribeReward != 0)
            return;
        bonus.SetSubscribeRewardState();
        PackMgr.S.AddPlayerItem(DailyGems, ItemTypeEnum.Gem, "subs");
        Rewards.Keep();
    }
}
