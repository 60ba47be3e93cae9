/*
 * Shows one railway upgrade with its present value, next value and price, and carries it out for
 * payment or after a rewarded ad. UpdateUpgradeInfo fills in everything and ends with UpdateCost,
 * which can also be called alone when only the balance has changed. Both buttons lead to Improve,
 * which raises the saved level but leaves the texts as they are until UpdateUpgradeInfo is called
 * again.
 */
using System.Globalization;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>One of the three things that make the train better: what it is now, what it will be, and what that costs.</summary>
public class RailwayUpgradeItem : SceneComponent
{
    /// <summary>After a payment, so that a double tap pays once. New wagons need longer: they have to be coupled.</summary>
    const double RestSeconds = 0.2, CouplingSeconds = 1;

    /// <summary>A <see cref="RailwayUpgradeTypeEnum"/>.</summary>
    [Authored] public int m_UpgradeType;
    [Authored] public Button m_BtnUpgrade = null!, m_BtnFree = null!;
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtName = null!, m_TxtCurLvl = null!, m_TxtNextLvl = null!, m_TxtCost = null!, m_TxtFree = null!;
    [Authored] public SceneObject m_ObjTo = null!, m_ObjMax = null!;
    [Authored] public SpiralSparks m_PSUp = null!;

    /// <summary>
    /// Clock time before which taps on either button are ignored; a payment moves it forward.
    /// </summary>
    double m_RestEnd;

    RailwayUpgradeInfoRecorder Upgrade => RailwayInfoMgr.data.upgradeData.GetItemInfo(m_UpgradeType);
    TDRailwayUpgradeConf? ConfAt(int level) => TDRailwayUpgradeConfTable.GetConfByTypeAndLevel(m_UpgradeType, level);
    bool IsReady => Clock.Now >= m_RestEnd && !Upgrade.IsLevelMax();

    protected override void OnCreated()
    {
        m_BtnUpgrade.Clicked.Add(OnClickUpgrade);
        m_BtnFree.Clicked.Add(OnClickFree);
        m_TxtFree.Text = $"(ad) {TDLanguageTable.Get("Upgrade_free")}";
    }

    public void UpdateUpgradeInfo()
    {
        var (level, isMax) = (Upgrade.level, Upgrade.IsLevelMax());
        if (ConfAt(level) is not { } conf)
            return;
        // At most two decimals, with a point in every language: 1.5 stays 1.5, 2 stays 2, and
        // 1.256 becomes 1.26.
        m_TxtCurLvl.Text = conf.value.ToString("0.##", CultureInfo.InvariantCulture);
        m_TxtNextLvl.Text = ConfAt(level + 1)!.value.ToString("0.##", CultureInfo.InvariantCulture);
        m_ObjTo.SetActive(!isMax);
        m_TxtNextLvl.Object.SetActive(!isMax);
        m_BtnUpgrade.Object.SetActive(!isMax);
        m_ObjMax.SetActive(isMax);
        // Hidden here because UpdateCost returns early at the highest level and would otherwise
        // leave the button as it last was.
        m_BtnFree.Object.SetActive(false);
        UpdateCost();
    }

    public void UpdateCost()
    {
        if (Upgrade.IsLevelMax() || ConfAt(Upgrade.level) is not { } conf)
            return;
        var (canPay, cost) = (CanPay(conf), LongToShortHelper.Long2ShortStr(conf.longCostVal));
        m_BtnUpgrade.IsInteractable = canPay;
        m_TxtCost.Text = canPay ? $"({conf.costType}) {cost}" : $"({conf.costType}) <color=#555555>{cost}</color>";
        // The ad is offered only to a player who can't pay, and only where the level's row allows
        // it.
        m_BtnFree.Object.SetActive(!canPay && conf.canUseAd > 0);
    }

    static bool CanPay(TDRailwayUpgradeConf conf) => PackMgr.S.GetPlayerPackItemCurrent((ItemTypeEnum)conf.costType) >= conf.longCostVal;

    void OnClickUpgrade()
    {
        // The balance is checked again, since it may have changed after UpdateCost last set the
        // button. A price of zero or less buys nothing.
        if (!IsReady || ConfAt(Upgrade.level) is not { longCostVal: > 0 } conf || !CanPay(conf))
            return;
        PackMgr.S.AddPlayerItem(-conf.longCostVal, (ItemTypeEnum)conf.costType);
        // Paying at 10 s blocks taps until 11 s for wagons, and until 10.2 s for the others.
        m_RestEnd = Clock.Now + (m_UpgradeType == (int)RailwayUpgradeTypeEnum.WagonCount ? CouplingSeconds : RestSeconds);
        Improve();
    }

    void OnClickFree()
    {
        if (IsReady && ConfAt(Upgrade.level) is { canUseAd: > 0 })
            AdsPlayMgr.S.PlayRewardAd("RailwayUpgrade", _ => Improve());
    }

    void Improve()
    {
        Upgrade.Upgrade();
        Rewards.Keep();
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UP, replace: true);
        // The screen may have been left during the ad.
        if (this.Exists())
        {
            m_PSUp.Play();
            m_TxtCurLvl.Transform.Pulse();
        }
        // Read after the upgrade, so the report carries the level just reached.
        var railway = RailwayInfoMgr.data;
        GameReports.Send(Define.EVENT_RAILWAY_UPGRADE,
            ("p_map_id", WorldInfoMgr.data.mapData.curMapIndex), ("p_type", m_UpgradeType), ("p_level", Upgrade.level),
            ("p_stage", railway.railwayMapIndex), ("p_stage_round", railway.railwayMapRound));
    }
}
