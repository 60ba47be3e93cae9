using System;
using System.Linq;
using System.Text.RegularExpressions;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>Ads, services and what else is shipped beside the game's own tables.</summary>
public class ServiceTests : ShippedTest
{
    /// <summary>The interface of each kind of ad that a network has.</summary>
    static string? InterfaceOf(TDAdConfig unit) => (unit.adType, unit.adPlatform) switch
    {
        (0, "max" or "pellumo") => "Banner0",
        (1, "max" or "pellumo") => "Inter0",
        (2, "max" or "pellumo") => "Reward0",
        (4, "max") => "Open0",
        (7, "pellumo") => "MixView0",
        (8, "pellumo") => "MixFull0",
        (9, "max") => "MRec0",
        _ => null,
    };

    const string AdTags = """
        AdBuyBattleChest BoostBattleChestUp BoostMine BoostResearch DigLackMine DigLackOil DoubleReward DoubleTask ExtraBonus FreeMgr FreeUpgrade GetBoatMoney OfflineDouble PromoUpBag PromoUpChop
        PromoUpSpd RailwayUpgrade RentBike RewardAgain SignAgain SpdBoost SupplyRailwayFuel TakeGemProvided TaskRewardInter UnlockInter UpgradeBonus playerLvRewrad
        """;

    [Fact]
    public void Every_spot_for_ads_has_units_that_serve_it()
    {
        foreach (var unit in TDAdConfigTable.dataList)
            Rule(unit, unit.adInterface == InterfaceOf(unit) && unit.unitID != "");
        Assert.Distinct(TDAdConfigTable.dataList.Select(unit => unit.unitID));
        Assert.Equal(TDAdConfigTable.dataList.Select(unit => unit.adInterface).Distinct().Order(),
            TDAdPlacementTable.dataList.Select(spot => spot.adInterface0).Distinct().Order());
        Rule("spots", TDAdPlacementTable.dataList.All(spot => spot.isEnable));
        Rule("rewarded ads", TDAdPlacementTable.GetData("RewardCommon") is { adInterface0: "Reward0",
            timeInterval: 0, timeIntervalGroup: 0, maxWaitTime: > 0 });
        Rule("ads between",
            TDAdPlacementTable.GetData("InterCommon") is { adInterface0: "Inter0", timeInterval: >= 30, timeIntervalGroup: 0 });

        Assert.Equal(["MixView0", "MixFull0"], TDAdNativeViewTable.dataList.Select(view => view.id));
        foreach (var view in TDAdNativeViewTable.dataList)
            Rule(view, view is { widthType: "Ratio", width: > 0 and <= 1, heightType: "Ratio", height: > 0 and <= 1 }
                && typeof(AdMixViewStyle).GetFields().Any(style => view.layoutName.Equals(style.GetValue(null)))
                && view.interactiveArea.Split('|')
                .All("title subtitle body adv action icon media choice root store price ratebar ratetext".Split(' ').Contains));
        Assert.Equal(AdTags.Split((char[])[' ', '\n']).Order(), TDAdSceneConfigTable.dataList.Select(scene => scene.id).Order());
        Rule("scenes", TDAdSceneConfigTable.dataList.All(scene => scene.sceneId != ""));
    }

    [Fact]
    public void Services_find_what_they_ask_for()
    {
        Rule("remote", TDRemoteConfigTable.QueryInt("ad_max_loading_count", 0) > 0
            && TDRemoteConfigTable.QueryInt("ad_max_loaded_count", 0) > 0
            && TDRemoteConfigTable.QueryFloat("ad_fullscreen_load_offset", 0) > 1);
        Rule("remote", TDRemoteConfigTable.QueryInt("ad_failed_wait_duration", 0) > 1
            && TDRemoteConfigTable.QueryInt("ad_failed_wait_add_offset", 0) > 1 && ConfigMgr.S.isAppOnline);

        Rule("apps", TDAppConfigTable.GetConfigHandler(App.Identifier) != null && TDAppConfigTable.GetRandomExtensionConfig() != null);
        foreach (var app in TDAppConfigTable.GetConfigHandlerList())
            Rule(app, ((string[])[app.version, app.name, app.desc, app.app_id, app.download_url, app.icon, app.preview_image])
                .All(detail => detail != ""));

        string[] events =
        [
            "s_first_open", "s_ad_revenue", "s_ad_taichi_0_01", "af_share", "CrossExt", "OpenMarketRatePage",
            "adjust_ipu_4", "adjust_ipu_8", "adjust_ipu_13", "adjust_ipu_18", "adjust_ipu_30",
            "adjust_arpu_0_2", "adjust_arpu_0_5", "adjust_arpu_0_9",
        ];
        Assert.Equal(events.Order(StringComparer.Ordinal),
            TDAdjustEvtTokenTable.dataList.Select(row => row.id).Order(StringComparer.Ordinal));
        Assert.Distinct(TDAdjustEvtTokenTable.dataList.Select(row => row.token));
        Rule("tokens", TDAdjustEvtTokenTable.dataList.All(row => Regex.IsMatch(row.token, "^[a-z0-9]{6}$")));

        foreach (var count in TDSocialAdapterTable.dataList.Where(row => row.id.EndsWith("_Count")))
            Rule(count, Enumerable.Range(0, int.Parse(count.param1) + 1).All(i =>
                TDSocialAdapterTable.GetData(count.id.Replace("_Count", $"_{i}")) is { param1: not "" } == i < int.Parse(count.param1)));
    }

    [Fact]
    public void Constants_and_small_tables_are_whole()
    {
        TDConstTable.InitArrays(typeof(ConstType));
        foreach (var constant in Enum.GetValues<ConstType>().SkipLast(1))
            Rule(constant, TDConstTable.GetData((int)constant) is { value: not "" } row && row.id == (int)constant);
        Assert.Equal((int)ConstType.MAX, TDConstTable.Count);
        Assert.Equal(TDAchievementTypeTable.dataList.Select(type => type.id).Order(),
            TDAchievementTable.dataList.Select(row => row.group).Distinct().Order());
        Rule("achievements", TDAchievementTable.dataList.All(row => !row.describe.Contains('{')), "are shown as they stand");
        Rule("guides",
            TDGuideTestTable.dataList.All(guide => guide.requireGuideId == 0 || TDGuideTestTable.Find(guide.requireGuideId) != null));
        Rule("ads", TDFakeInterTable.dataList.All(row => row.rate is >= 0 and <= 100));
    }
}
