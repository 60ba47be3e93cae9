using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>The player sells logs, so that bonuses are worth something, and watches ads to their end.</summary>
public abstract class OfferTest : PageTest
{
    const int Yard = 101;

    protected static BonusData Bonus => PlayerInfoMgr.data.bonusData;
    protected static long Gems => Has(ItemTypeEnum.Gem);

    protected static long Has(ItemTypeEnum type) => PackMgr.S.GetPlayerPackItemCurrent(type);

    protected static void SellLogs()
    {
        RestartWith(Yard);
        Maps.GetCurMapUpgradeData().AddUpgradeItem(TDVehicleConfTable.GetData(TDSoilConfTable.GetData(Yard)!.sellId)!.incomeUpId);
        Play(2);
    }

    /// <summary>Its buttons come last.</summary>
    protected static new T Open<T>(UIID panel, params object[] args) where T : AbstractPanel
    {
        var opened = PageTest.Open<T>(panel, args);
        Play(0.5);
        return opened;
    }

    protected static AdCard? Ad => (AdCard?)UIMgr.S.FindPanel(SDKUI.AdCard);

    /// <summary>An ad has come, and after it none.</summary>
    protected static void WatchAd()
    {
        Play(1.5);
        Assert.NotNull(Ad);
        Play(15.5);
        Tap(Ad.m_BtnTake);
        Play(1.5);
        Assert.Null(Ad);
    }
}
