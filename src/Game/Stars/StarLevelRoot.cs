using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The stars of the world that is being played, and the chest that keeps what the player has not taken yet.</summary>
public class StarLevelRoot : SceneComponent
{
    const float FillSeconds = 0.2f;

    [Authored] public Button m_BtnOpenChest = null!;
    [Authored] public Slider m_StarProgress = null!;
    [Authored] public Label m_TxtStarLevel = null!, m_TxtStarExp = null!, m_TxtChestCount = null!;
    [Authored] public Transform m_TrsFlyExp = null!, m_TrsChestRedpoint = null!;
    [Authored] public SceneObject m_GoBoxIdle = null!, m_GoBoxOpen = null!;

    EventRegisterHelper? m_Events;
    /// <summary>The level that the bar belongs to; 0 if it has shown none of this map.</summary>
    int shownLevel;
    bool isFillingUp;

    /// <summary>Where stars fly to.</summary>
    public Transform trsFlyExp => m_TrsFlyExp;
    public Transform trsChest => m_GoBoxIdle.Transform;

    static MapStarItemData Stars => WorldInfoMgr.data.mapData.mapStarData.GetCurMapStarData();

    public void DoOpen()
    {
        DoClose();
        m_Events = new(EventSystem.S);
        m_Events.Register(EventID.OnMapStarLevelUp, OnRewardsChanged);
        m_Events.Register(EventID.OnMapStarRewardGet, OnRewardsChanged);
        // The bar follows the stars that fly to it, not the experience itself.
        m_Events.Register(EventID.OnFlyExpAnimEnd, OnExpChange);
        m_Events.Register(EventID.OnGameModeChanged, OnGameModeChanged);
        m_Events.Register(EngineEventID.OnLanguageTableSwitchFinish, OnExpChange);
        m_BtnOpenChest.Clicked.Clear();
        m_BtnOpenChest.Clicked.Add(OnClickOpenChest);
        ShowMap();
        UpdateRewardState();
    }

    public void DoClose() => m_Events?.UnRegisterAll();

    void OnExpChange(int key, params object[] args) => UpdateExp();
    void OnRewardsChanged(int key, params object[] args) => UpdateRewardState();

    void OnGameModeChanged(int key, params object[] args)
    {
        ShowMap();
        UpdateRewardState();
    }

    void ShowMap()
    {
        (shownLevel, isFillingUp) = (0, false);
        UpdateExp();
    }

    /// <summary>At a new level it fills up before it begins anew.</summary>
    void FillUp()
    {
        isFillingUp = true;
        Tweens.Kill(m_StarProgress);
        FillTo(1).OnComplete(() =>
        {
            m_StarProgress.Value = 0;
            ShowMap();
        });
    }

    Tween FillTo(float share) =>
        Tweens.Value(m_StarProgress, static bar => bar.Value, static (bar, value) => bar.Value = value, share, FillSeconds);

    void UpdateExp()
    {
        var (stars, need) = (Stars, Stars.GetStarLevelUpNeedExp());
        if (isFillingUp)
            return;
        if (need >= 0 && shownLevel > 0 && stars.starLevel > shownLevel)
        {
            FillUp();
            return;
        }
        shownLevel = stars.starLevel;
        m_TxtStarLevel.Text = $"{stars.starLevel}";
        Tweens.Kill(m_StarProgress);
        if (need < 0)
        {
            m_TxtStarExp.Text = TDLanguageTable.Get("Tips_max").ToUpperInvariant();
            m_StarProgress.Value = 1;
            return;
        }
        m_TxtStarExp.Text = $"{stars.starExp}/{need}";
        FillTo(stars.starExp / (float)need);
    }

    void UpdateRewardState()
    {
        var waiting = Stars.GetUnRewardedStarRewardCount();
        m_TrsChestRedpoint.Object.SetActive(waiting > 0);
        m_GoBoxIdle.SetActive(waiting == 0);
        m_GoBoxOpen.SetActive(waiting > 0);
        m_BtnOpenChest.IsInteractable = waiting > 0;
        m_TxtChestCount.Text = $"{waiting}";
    }

    /// <summary>One level after the other, the lowest first.</summary>
    void OnClickOpenChest()
    {
        // What was in the last one is still being shown.
        if (UIMgr.S.IsPanelWanted(UIID.LevelRewardPanel))
            return;
        if (!Stars.GetStarLevelReward(out var level) || TDMapStarLevelTable.GetData(level) is not { } conf
            || TDMapStarLevelRewardTable.GetData(conf.levelReward) is not { } reward)
            return;
        UIMgr.S.OpenTopPanel(UIID.LevelRewardPanel, null, reward.rewardInfos);
        foreach (var info in reward.rewardInfos)
            Gifts.Pay(info.rewardType, info.rewardCount, $"{info.rewardParam}", "levelReward");
    }
}
