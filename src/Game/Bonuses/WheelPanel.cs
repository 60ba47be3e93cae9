using System;
using System.Collections;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A pointer swings over a wheel. An ad stops it, and the field below it multiplies what the drop box holds; every box taken
/// today adds a tenth. Whoever leaves has missed the box.
/// </summary>
public abstract class WheelPanel(ItemTypeEnum currency) : AdOfferPanel
{
    const float FirstSeconds = 1.5f, SweepSeconds = 3, RestSeconds = 1.2f;

    /// <summary>From then on, what the next box brings is no longer told.</summary>
    const int ManyBoxes = 5;

    /// <summary>
    /// The middle field and those on its right, in degrees, with what they make of one coin. On the left there are the same.
    /// </summary>
    public static readonly (float From, float To, int Times)[] Fields = [(-14, 14, 4), (14, 28, 3), (28, 41, 2)];

    static readonly float reach = Fields[^1].To - 0.01f;

    [Authored] public Label m_TxtDesc = null!, m_TxtReward = null!, m_TxtRewardExtra = null!;
    [Authored] public Button m_BtnBoost = null!, m_BtnCancel = null!;
    [Authored] public Transform m_TrsArrowCenter = null!;

    bool m_Animating;
    long m_RewardCoin;
    int m_DailyBonusCount, shownTimes;

    static BonusData Bonus => PlayerInfoMgr.data.bonusData;
    long won => m_RewardCoin * shownTimes;
    long extra => won * m_DailyBonusCount / 10;

    /// <summary>Without the wheel's help.</summary>
    protected abstract long GetBaseReward();

    /// <param name="percent">That the next box of today brings on top; none if there have been many.</param>
    protected abstract string GetExtraText(int? percent);

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBoost.Clicked.Add(OnClickBoost);
        m_BtnCancel.Clicked.Add(Leave);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_RewardCoin = GetBaseReward();
        if (m_RewardCoin <= 0)
        {
            UIMgr.S.ClosePanel(this);
            return;
        }
        m_DailyBonusCount = Bonus.dailyCount;
        m_TxtRewardExtra.Text = GetExtraText(m_DailyBonusCount < ManyBoxes ? m_DailyBonusCount * 10 + 10 : null);
        StartRandom();
        ShowAmount();
    }

    void StartRandom()
    {
        m_Animating = true;
        Tweens.Kill(m_TrsArrowCenter);
        TurnTo(reach, FirstSeconds).OnComplete(() => TurnTo(-reach, SweepSeconds).Looped(swings: true));

        Tween TurnTo(float angle, float seconds) => m_TrsArrowCenter.TurnLocallyTo(new Vector3(0, 0, angle), seconds).Eased(Ease.InOutQuad);
    }

    protected override void OnFrame()
    {
        if (m_Animating && GetTimes(m_TrsArrowCenter.LocalAngles.Z) != shownTimes)
            ShowAmount();
    }

    /// <summary>What the field at that angle makes of one coin.</summary>
    public static int GetTimes(float angle) =>
        Array.FindLast(Fields, field => field.From <= MathF.Abs(MathF.IEEERemainder(angle, 360))).Times;

    void ShowAmount()
    {
        shownTimes = GetTimes(m_TrsArrowCenter.LocalAngles.Z);
        m_TxtReward.Text = "+" + LongToShortHelper.Long2ShortStr(won)
            + (m_DailyBonusCount == 0 ? "" : $"<size=33><color=#FFD71B>(+{LongToShortHelper.Long2ShortStr(extra)})</color></size>");
    }

    void OnClickBoost()
    {
        if (!AdsPlayMgr.S.IsRewardReady())
        {
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("AD_Not_Ready"));
            return;
        }
        isWatching = true;
        StartRoutine(GetReward());
    }

    IEnumerator GetReward()
    {
        if (m_Animating)
        {
            m_Animating = false;
            Tweens.Kill(m_TrsArrowCenter);
            ShowAmount();
            m_TxtReward.Transform.Pulse();
            yield return Wait.Seconds(RestSeconds);
        }
        PlayAd("ExtraBonus", ShowReward);
    }

    void ShowReward()
    {
        Bonus.AddDailyCount();
        RewardAgainPanel.Open(currency, won + extra, GamingPanel.trsFlyCoin);
        HideSelfWithAnim();
        BonusMgr.S.CleanBox();
    }

    protected override void GoBack()
    {
        BonusMgr.S.CleanBox();
        Bonus.ResetBonusTimeByOvertime();
        HideSelfWithAnim();
    }

    protected override void OnClose()
    {
        base.OnClose();
        Tweens.Kill(m_TrsArrowCenter);
        PromotionMgr.S.CheckPromotionLevel();
    }
}

/// <summary>The wheel of the furniture town. It pays crystals.</summary>
[CoversWorld]
public class BonusCrystalPanel() : WheelPanel(ItemTypeEnum.Crystal)
{
    protected override long GetBaseReward() => BonusMgr.S.GetExtraCrystalBonus();
    protected override string GetExtraText(int? percent) =>
        percent == null ? TDLanguageTable.Get("Freecrystal_des2") : TDLanguageTable.GetFormat("Freecrystal_des1", percent) + "%";
}

/// <summary>The wheel of the forests. It pays coins.</summary>
[CoversWorld]
public class BonusPanel() : WheelPanel(ItemTypeEnum.Coin)
{
    protected override long GetBaseReward() => BonusMgr.S.GetExtraBonus();
    protected override string GetExtraText(int? percent) =>
        percent == null ? TDLanguageTable.Get("Freemoney_des2") : TDLanguageTable.GetFormat("Freemoney_des1", $"{percent}%");
}
