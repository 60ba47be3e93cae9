/*
 * Shows the current and the next chest level side by side and runs the paid, timed upgrade between
 * them. Everything goes through UpdateChestInfo, which reads the saved chest data afresh, chooses
 * the buttons and starts or stops a one-second timer that calls it again during a wait. The click
 * handlers change the saved data, keep it and then refresh in the same way.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Better chests: for pieces, and after a wait that gems or ads shorten.</summary>
public class BattleChestUpPanel : AdOfferPanel
{
    /// <summary>
    /// Half an hour off the wait for each ad.
    /// </summary>
    const int AdSeconds = 1800;

    [Authored] public Button m_BtnUpgrade = null!;
    [Authored] public Label m_TxtNeed = null!;
    [Authored] public Button m_BtnBoostGem = null!, m_BtnBoostAd = null!;
    [Authored] public Image m_ImgFill = null!;
    [Authored] public Label m_TxtTimeLeft = null!, m_TxtLevel = null!, m_TxtLevelNext = null!;
    [Authored] public PuppetGraphic m_Chest = null!, m_ChestNext = null!;

    /// <summary>By quality.</summary>
    [Authored] public Label[] m_TxtQualityRatio = null!, m_TxtNextQualityRatio = null!;
    [Authored] public Label m_TxtGemCost = null!;

    /// <summary>
    /// Row of the current chest level, set by UpdateChestInfo; the upgrade click takes price and
    /// wait from it.
    /// </summary>
    TDBattleChestConf? m_Conf;
    /// <summary>
    /// -1 while no timer runs, which keeps the refresh from starting a second one.
    /// </summary>
    int m_Timer = -1;

    static BattleChestData Chests => BattleInfoMgr.data.chestData;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnUpgrade.Clicked.Add(OnClickUpgrade);
        m_BtnBoostGem.Clicked.Add(OnClickBoostGem);
        m_BtnBoostAd.Clicked.Add(() => PlayAd("BoostBattleChestUp", () => Shorten(AdSeconds)));
        m_TxtGemCost.Text = $"x{Define.BATTLE_BOOST_CHEST_UP_GEM}";
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        UpdateChestInfo();
    }

    void UpdateChestInfo()
    {
        // Comes first, so that the level and the time left read below are those after the check.
        Chests.CheckUpgradeState();
        m_Conf = TDBattleChestConfTable.GetLevelChestConf(Chests.chestLevel);
        if (m_Conf == null)
            return;
        ShowChest(m_Conf, m_Chest, "Match_curlevel", m_TxtLevel, m_TxtQualityRatio);
        // At the top level there is no next row, and the same chest appears on both sides.
        var next = TDBattleChestConfTable.GetLevelChestConf(Chests.chestLevel + 1) ?? m_Conf;
        ShowChest(next, m_ChestNext, "Match_nextlevel", m_TxtLevelNext, m_TxtNextQualityRatio);
        var left = Chests.GetLeftUpgradeSec();
        // A negative needCoin hides the button, and OnClickUpgrade refuses it too.
        m_BtnUpgrade.Object.SetActive(left <= 0 && m_Conf.needCoin >= 0);
        m_BtnBoostGem.Object.SetActive(left > 0);
        m_BtnBoostAd.Object.SetActive(left > 0);
        // Too few pieces only dim the button; a click then explains what is lacking.
        m_BtnUpgrade.LooksOff = Chests.chestPiece < m_Conf.needCoin;
        m_TxtNeed.Text = $"(token){m_Conf.needCoin}";
        // The share of the wait that has passed: with needTime 3600 and 900 left, 1 - 0.25 = 0.75.
        m_ImgFill.FillAmount = left > 0 && m_Conf.needTime > 0 ? 1 - left / (float)m_Conf.needTime : 0;
        // With no wait running, this shows how long the upgrade would take.
        m_TxtTimeLeft.Text = DateFormatHelper.FormatTime(left > 0 ? left : Math.Max(0, m_Conf.needTime), true);
        if (left > 0 && m_Timer < 0)
            m_Timer = Timer.S.Post2Really(_ => UpdateChestInfo(), 1, -1);
        else if (left <= 0)
            StopTimer();
    }

    static void ShowChest(TDBattleChestConf chest, PuppetGraphic picture, string words, Label level, Label[] odds)
    {
        picture.ChangeUISkin($"{chest.level}");
        level.Text = $"{TDLanguageTable.Get(words)} {chest.level}";
        // The order must match that of the labels, from the lowest quality up; a ratio of 0.25
        // reads "25%".
        float[] ratios = [chest.normalRatio, chest.goodRatio, chest.excellentRatio, chest.epicRatio, chest.legendRatio, chest.godRatio];
        for (var i = 0; i < odds.Length; i++)
            odds[i].Text = $"{ratios[i] * 100:N0}%";
    }

    void OnClickUpgrade()
    {
        if (m_Conf is not { needCoin: >= 0 } || Chests.GetLeftUpgradeSec() > 0)
            return;
        if (Chests.chestPiece < m_Conf.needCoin)
        {
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Match_noequipcoin"));
            return;
        }
        Chests.SetUpgradeOverTime(SavedTime.In(m_Conf.needTime));
        // The badge looks again: it must see that the chests are being improved.
        Chests.AddChestPiece(-m_Conf.needCoin);
        Rewards.Keep();
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UP, replace: true);
        UpdateChestInfo();
    }

    void OnClickBoostGem()
    {
        if (Chests.GetLeftUpgradeSec() <= 0)
            return;
        if (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem) < Define.BATTLE_BOOST_CHEST_UP_GEM)
        {
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Match_nodiamond"));
            return;
        }
        PackMgr.S.AddPlayerItem(-Define.BATTLE_BOOST_CHEST_UP_GEM, ItemTypeEnum.Gem);
        // One second more than is left, so the wait is surely over: with 500 left, it is shortened
        // by 501.
        Shorten(Chests.GetLeftUpgradeSec() + 1);
    }

    /// <summary>The wait may have ended while the player watched the ad.</summary>
    void Shorten(int seconds)
    {
        Chests.BoostUpgradeTime(seconds);
        Rewards.Keep();
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UP, replace: true);
        UpdateChestInfo();
    }

    void StopTimer()
    {
        // Also reached with -1, since each refresh without a wait comes here.
        Timer.S.Cancel(m_Timer);
        m_Timer = -1;
    }

    protected override void OnClose()
    {
        base.OnClose();
        // The timer repeats until it is cancelled and would otherwise go on refreshing a closed
        // panel.
        StopTimer();
    }
}
