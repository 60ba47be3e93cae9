using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Pays what the game promises for signing in and for star levels.</summary>
static class Gifts
{
    /// <summary>And shows the player what he got.</summary>
    /// <param name="product">The chest, if managers are given.</param>
    public static void Give(SignRewardType type, string icon, long count, string product, string source)
    {
        if (Pay(type, count, product, source) is not (> 0 and var amount))
            return;
        object shown = type == SignRewardType.Coin ? LongToShortHelper.Long2ShortStr(amount) : amount;
        UIMgr.S.OpenPanel(UIID.ShopRewardPanel, icon, shown);
    }

    /// <summary>Coins are counted in the price of the best thing that the player sells; in single ones before he sells any.</summary>
    public static long CoinPrice => Math.Max(1, FarmMgr.S.GetMostValuableItemPrice());

    /// <summary>What it is worth now.</summary>
    public static long AmountOf(SignRewardType type, long count) => type == SignRewardType.Coin ? count * CoinPrice : count;

    /// <returns>What he got; 0 for a chest, which shows itself.</returns>
    public static long Pay(SignRewardType type, long count, string product, string source)
    {
        var (item, amount) = type switch
        {
            SignRewardType.Gem => (ItemTypeEnum.Gem, count),
            SignRewardType.AdTicket => (ItemTypeEnum.AdTicket, count),
            SignRewardType.Coin => (ItemTypeEnum.Coin, AmountOf(type, count)),
            _ => (ItemTypeEnum.None, 0),
        };
        if (item == ItemTypeEnum.None)
            OpenChest(product, source);
        else
            PackMgr.S.AddPlayerItem(amount, item, source);
        Rewards.Keep();
        return amount;
    }

    /// <summary>Whoever has no use for managers now gets what the chest costs.</summary>
    static void OpenChest(string product, string source)
    {
        if (IapRewardMgr.S.GetReward(product, free: true) || IapRewardMgr.S.itemConf?.GetProdConfById(product) is not { } chest)
            return;
        PackMgr.S.AddPlayerItem((long)chest.costAmount, chest.costType, source);
        UIMgr.S.OpenPanel(UIID.ShopRewardPanel, TDItemConfTable.GetData((int)chest.costType)?.icon ?? "", (long)chest.costAmount);
    }
}
