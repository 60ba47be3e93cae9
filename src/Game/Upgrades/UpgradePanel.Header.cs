/*
 * Runs the top of the upgrade window: the manager, the stars of the machine and a coin bonus paid
 * for with an ad. InitHeader connects the buttons, LoadHeader fills everything for the building in
 * m_SrcIndex, which must be set before, and CloseHeader stops the countdown. In between, the
 * events registered in OnOpen lead to ShowHeader, which reads reward, stars and manager afresh.
 * The wait for the next bonus runs apart from them, on the timer kept in m_LimitTimer.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// What stands above the upgrades: the building's manager, the stars of its machine, and a bonus for an ad.
public partial class UpgradePanel
{
    [Authored] public UpgradePanelMgrInfo m_MgrInfo = null!;

    [Authored] public SceneObject m_ObjBreakRoot = null!;
    /// <summary>The speed level that each star asks for.</summary>
    [Authored] public Label[] m_TxtStarLvls = null!;
    [Authored] public SceneObject[] m_ObjStars = null!;
    [Authored] public Button m_BtnBreak = null!;
    [Authored] public ObjectAnimation m_AnimBreak = null!;
    [Authored] public StarExpItem m_BreakExpShow = null!;

    [Authored] public Button m_BtnGetCoin = null!;
    [Authored] public Label m_TxtCoin = null!, m_TxtCoinTime = null!;
    [Authored] public Image m_ImgMask = null!;
    [Authored] public SceneObject m_ObjCountdown = null!;

    /// <summary>
    /// The reward as last shown on the button. A refresh may change it at any time, so a click
    /// takes a copy.
    /// </summary>
    long m_UpReward;
    /// <summary>Shows how long there is no bonus; -1 for none.</summary>
    int m_LimitTimer = -1;
    /// <summary>
    /// Null for a building without stars. Entry i holds what star i + 1 asks for, so the number of
    /// stars earned is also the index of the next one.
    /// </summary>
    List<TDResearchUpgradeConf>? m_ResearchConfs;

    static BonusData Bonus => PlayerInfoMgr.data.bonusData;
    /// <summary>
    /// In other game modes the manager, the stars and the coin button are all hidden.
    /// </summary>
    static bool IsForest => FarmMgr.S.gameMode == RavazeRoveZide.Normal;

    void InitHeader()
    {
        m_MgrInfo.Init(this);
        m_BtnBreak.Clicked.Add(OnClickBreakthrough);
        m_BtnGetCoin.Clicked.Add(OnClickGetCoin);
    }

    void LoadHeader()
    {
        // Until managers have opened, it would lead to a shop behind a lock; nobody ever comes to the cabin or a dock.
        m_MgrInfo.Object.SetActive(BotToggleHelper.GetFunctionUnlock(FunctionType.Manager)
            && IsForest && TDManagerConfTable.Find(m_SrcIndex) != null
            && (GuideMgr.S.IsGuideFinish(Define.KEY_GUIDE_INDEX) || FarmMgr.S.GetAcitveBuilding(NamedBuildings.SecondLogYard) != null));
        m_ResearchConfs = TDResearchUpgradeConfTable.GetConfsByBuildingId(m_SrcIndex);
        SetUpgradeBonusInfo();
        ShowHeader();
    }

    void CloseHeader()
    {
        StopTimer();
        m_MgrInfo.Clean();
    }

    void OnHeaderChanged(int key, params object[] args) => ShowHeader();

    void ShowHeader()
    {
        GetCoinReward();
        LoadUpgradeBuildingStars();
        m_MgrInfo.SetMgrInfo(m_SrcIndex);
    }

    void GetCoinReward()
    {
        m_UpReward = BonusMgr.S.GetUpgradeBonusReward();
        m_BtnGetCoin.Object.SetActive(m_UpReward > 0 && IsForest);
        m_TxtCoin.Text = "+" + LongToShortHelper.Long2ShortStr(m_UpReward);
    }

    /// <summary>
    /// Cancels the old timer first, so that a second bonus in the same window does not leave two
    /// running. The time is shown at once rather than at the first tick, and without a wait no
    /// timer is started.
    /// </summary>
    void SetUpgradeBonusInfo()
    {
        StopTimer();
        ShowTimeLeft();
        if (Bonus.upgradeLeftBonusTime > 0)
            m_LimitTimer = Timer.S.Post2Really(OnTimerTick, 1, -1);
    }

    /// <summary>
    /// Shows the time before it checks for the end, so the last tick still frees the button and
    /// takes away the mask.
    /// </summary>
    void OnTimerTick(int count)
    {
        ShowTimeLeft();
        if (Bonus.upgradeLeftBonusTime <= 0)
            StopTimer();
    }

    void StopTimer()
    {
        Timer.S.Cancel(m_LimitTimer);
        m_LimitTimer = -1;
    }

    void ShowTimeLeft()
    {
        var left = Bonus.upgradeLeftBonusTime;
        m_BtnGetCoin.IsInteractable = left <= 0;
        m_ImgMask.Object.SetActive(left > 0);
        m_ObjCountdown.SetActive(left > 0);
        m_TxtCoinTime.Text = DateFormatHelper.FormatTime(left, false);
    }

    void OnClickGetCoin()
    {
        // The ad callback pays this copy: the player gets what the button promised, even if
        // m_UpReward changes while the ad runs.
        var coins = m_UpReward;
        if (coins > 0)
            AdsPlayMgr.S.PlayRewardAd("UpgradeBonus", _ => TakeBonus(coins));
    }

    /// <summary>The panel may have gone while the ad ran.</summary>
    void TakeBonus(long coins)
    {
        PackMgr.S.AddPlayerItem(coins, ItemTypeEnum.Coin, "bonus");
        if (FarmMgr.S.TrsPlayer is { } player)
            WorldNormalUIPanel.S.ShowPropReward(player.Position, ItemTypeEnum.Coin, coins);
        Bonus.AddUpgradeDailyCount();
        // The coins are paid in either case; only the countdown needs an open window. Begun after
        // CloseHeader, the timer would tick on for a closed one.
        if (hasOpen)
            SetUpgradeBonusInfo();
    }

    /// <summary>
    /// Compares the stars earned with the stars whose level has been reached. If the stars ask for
    /// levels 10, 25 and 50 and the upgrade is at 30, two are reached; with one star earned the
    /// button appears, with two it stays hidden.
    /// </summary>
    void LoadUpgradeBuildingStars()
    {
        var hasStars = m_ResearchConfs != null && IsForest;
        m_ObjBreakRoot.SetActive(hasStars);
        if (!hasStars)
            return;
        m_BreakExpShow.SetExp(TDMapStarConstTable.GetData((int)MapExpType.UpstarMachine)?.exp ?? 0);
        var (stars, reached) = (WorldInfoMgr.data.researchData.GetUpInfo(m_SrcIndex)?.GetCurLvl() ?? 0, 0);
        for (var i = 0; i < m_ObjStars.Length; i++)
        {
            m_ObjStars[i].SetActive(i < stars);
            // A building may have fewer stars to earn than the window has room for; the places
            // beyond have no level to show.
            if (i >= m_ResearchConfs!.Count)
                continue;
            // If the map lacks the upgrade, the level is null and the comparison false, so the
            // star counts as not reached.
            var isReached = WorldInfoMgr.data.mapData.GetCurMapUpgradeData()
                .GetUpgradeItem(m_ResearchConfs[i].upgradeId)?.GetCurrentLevel() >= m_ResearchConfs[i].level;
            m_TxtStarLvls[i].Text = isReached ? "" : $"{m_ResearchConfs[i].level}";
            reached += isReached ? 1 : 0;
        }
        // As reached cannot exceed the number of entries, stars < reached also keeps the index
        // m_ResearchConfs[stars] below in range. Test isReady before using it.
        var isReady = stars < reached && stars < Define.RETROFIT_LEVL_MAX;
        m_BtnBreak.Object.SetActive(isReady);
        // Golden only once it can be had.
        m_BtnBreak.LooksOff = isReady && !WorldInfoMgr.data.researchData.itemData.IsResearchDone(m_ResearchConfs![stars].needResearchId);
        if (isReady && !m_BtnBreak.LooksOff)
            m_AnimBreak.Play();
        else
            m_AnimBreak.Stop();
    }

    /// <summary>
    /// Also works while the button looks off, because the window it opens can lead the player to
    /// the missing research.
    /// </summary>
    void OnClickBreakthrough()
    {
        if (m_SrcIndex > 0)
            UIMgr.S.OpenPanel(UIID.UpgradeRetrofitPanel, m_SrcIndex);
    }
}
