/*
 * Hands out what a product grants. GetReward looks the product up, Grant picks the way by its
 * type, and the result tells whether anything was given. Only coin exchanges and manager chests
 * take a price here, and both first make sure that there is something to give. A gift bag is taken
 * apart into entries, which are granted one by one and shown together in one panel.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed partial class IapRewardMgr
{
    /// <summary>
    /// False if the player got nothing, and paid nothing: he cannot pay, or nobody is left whom a manager chest could bring.
    /// </summary>
    /// <param name="free">Takes no gems for it.</param>
    public bool GetReward(string productId, bool free)
    {
        if (itemConf?.GetProdConfById(productId) is not { } product)
            return false;
        var isGranted = Grant(product, free);
        // Keeping and reporting happen for a refused grant too; only the last step depends on
        // success. An unknown product never gets this far.
        Rewards.Keep();
        GameReports.Send(Define.EVENT_BUY_IAP, "purchase reward evt error: ", ("p_prod_id", product.productId), ("p_isfree", free));
        if (isGranted)
            Granted.Tell();
        return isGranted;
    }

    bool Grant(IapItemConf product, bool free)
    {
        switch (product.type)
        {
            case IapItemTypeEnum.RemoveAd or IapItemTypeEnum.Motobike:
                GrantLasting(product.type);
                return true;
            case IapItemTypeEnum.AdTicket or IapItemTypeEnum.BuyGem:
                var amount = Helper.String2Int64(product.rewardAmount);
                PackMgr.S.AddPlayerItem(amount, CurrencyOf(product.type), "iap");
                UIMgr.S.OpenPanel(UIID.ShopRewardPanel, IconOf(product, 0), (int)amount);
                return true;
            case IapItemTypeEnum.ExchangeCoin:
                return ExchangeCoins(product, free);
            case IapItemTypeEnum.MgrLottery:
                return OpenMgrChest(product, free);
            case IapItemTypeEnum.GiftBag:
                DealBagReward(product);
                return true;
            case IapItemTypeEnum.Passport:
                WorldInfoMgr.data.mapData.mapStarData.BuyPassport();
                return true;
            default:
                return false;
        }
    }

    static string IconOf(IapItemConf product, int index) => index < product.icon.Length ? product.icon[index] : "";

    /// <summary>
    /// Anything but a ticket counts as gems, so callers may pass only these two types.
    /// </summary>
    static ItemTypeEnum CurrencyOf(IapItemTypeEnum type) => type == IapItemTypeEnum.AdTicket ? ItemTypeEnum.AdTicket : ItemTypeEnum.Gem;

    static void GrantLasting(IapItemTypeEnum type)
    {
        if (type == IapItemTypeEnum.RemoveAd)
        {
            AdsPlayMgr.S.isNoAdsInterMode = true;
            return;
        }
        PlayerInfoMgr.data.bonusData.SetBikeBoughtState();
        // Sent after the state is set, so that listeners already find the bike bought.
        EventSystem.S.Send(EventID.OnPlayerBoughtBike);
    }

    static bool Pay(IapItemConf product, string source)
    {
        // A balance equal to the price is enough. On false nothing has been taken, so callers can
        // simply stop.
        if (PackMgr.S.GetPlayerPackItemCurrent(product.costType) < product.costAmount)
            return false;
        PackMgr.S.AddPlayerItem(-(long)product.costAmount, product.costType, source);
        return true;
    }

    /// <summary>Coins are counted in the price of the best thing that the player sells.</summary>
    public static long CoinsFor(string times) => Helper.String2Int64(times) * FarmMgr.S.GetMostValuableItemPrice();

    /// <summary>
    /// The coins are worked out before the payment: if they come to 0, the condition ends before
    /// Pay and costs nothing. With a rewardAmount of "50" and a best price of 20, the player gets
    /// 1000.
    /// </summary>
    static bool ExchangeCoins(IapItemConf product, bool free)
    {
        // Nothing is sold yet.
        if (CoinsFor(product.rewardAmount) is not (> 0 and var coins) || !free && !Pay(product, "exchangecoin"))
            return false;
        PackMgr.S.AddPlayerItem(coins, ItemTypeEnum.Coin, "exchange");
        UIMgr.S.OpenPanel(UIID.ShopRewardPanel, IconOf(product, 0), LongToShortHelper.Long2ShortStr(coins));
        return true;
    }

    static bool OpenMgrChest(IapItemConf product, bool free)
    {
        // Whether anyone can be hired is asked first, so that a chest with nobody in it takes no
        // payment.
        if (!EmployeeMgr.S.IsAnyMgrHirable() || !free && !Pay(product, "mgrlottery"))
            return false;
        var parts = product.rewardAmount.Split('|');
        // Copied before the hiring, so that the panel can compare the new managers with those held
        // until then.
        List<int> held = [.. WorldInfoMgr.data.mapData.commonMgrData.GetMgrDataDict().Keys];
        var hired = EmployeeMgr.S.HireMgr(parts[0]);
        // The part after the bar is optional; without it the chest brings managers and 0 coins.
        var coins = parts.Length > 1 ? CoinsFor(parts[1]) : 0;
        PackMgr.S.AddPlayerItem(coins, ItemTypeEnum.Coin, "exchange");
        UIMgr.S.OpenPanel(UIID.ShopMgrRewardPanel, product.productId, hired, held, coins, product.icon);
        return true;
    }

    /// <summary>"BuyGem,300;AdTicket,5;RemoveAd": each amount has its icon.</summary>
    public void DealBagReward(IapItemConf bag)
    {
        if (bag.rewardAmount == "")
            return;
        var shown = new List<object>();
        foreach (var entry in bag.rewardAmount.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var fields = entry.Split(',');
            // An unknown name is logged and skipped, and the rest of the bag is still granted.
            if (fields[0] != "" && !Enum.TryParse<IapItemTypeEnum>(fields[0], out _))
                Log.e($"The bag {bag.productId} holds something that does not exist: {entry}");
            else if (fields[0] is nameof(IapItemTypeEnum.RemoveAd) or nameof(IapItemTypeEnum.Motobike))
                GrantLasting(Enum.Parse<IapItemTypeEnum>(fields[0]));
            else if (fields is [nameof(IapItemTypeEnum.AdTicket) or nameof(IapItemTypeEnum.BuyGem), var number, ..])
            {
                var amount = Helper.String2Int64(number);
                PackMgr.S.AddPlayerItem(amount, CurrencyOf(Enum.Parse<IapItemTypeEnum>(fields[0])), "iap");
                // The list holds pairs of icon and amount, so half its length is the number of
                // amounts so far. In "BuyGem,300;RemoveAd;AdTicket,5" the gems take icon 0 and the
                // tickets icon 1, because RemoveAd adds no pair.
                shown.AddRange([IconOf(bag, shown.Count / 2), amount]);
            }
        }
        // Marked before the event goes out, so that a listener that reads the mark finds it set.
        Preferences.Set(Define.KEY_IAP_GIFTBAG + bag.productId, 1);
        UIMgr.S.OpenPanel(UIID.ShopRewardPanel, [.. shown]);
        EventSystem.S.Send(EventID.OnGiftBagPurchased, bag.productId);
    }
}
