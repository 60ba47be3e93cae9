using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The heads-up display: what the player has, and the ways to all features that are open.</summary>
public partial class GamingPanel : AbstractPanel
{
    [Authored] public GamingPropertyItem m_ItemCoins = null!, m_ItemCrystal = null!, m_ItemGems = null!, m_ItemTickets = null!;
    [Authored] public StarLevelRoot m_StarLevelRoot = null!;
    [Authored] public GamingFurnitureReviewBar m_ReviewBar = null!;
    [Authored] public GoalSign m_GoalSign = null!;

    /// <summary>The last one that was shown. While the display is closed it does not hear of changes.</summary>
    RavazeRoveZide m_GameMode;

    static GamingPanel() => Statics.OnReset(() => trsFlyCoin = trsFlyGem = trsFlyTicket = trsFlyStarExp = trsFlyChest = null);

    // Where rewards fly to; none before the display was opened for the first time.
    public static Transform? trsFlyCoin { get; set; }
    public static Transform? trsFlyGem { get; set; }
    public static Transform? trsFlyTicket { get; set; }
    public static Transform? trsFlyStarExp { get; set; }

    /// <summary>The closed chest of the star bar.</summary>
    public static Transform? trsFlyChest { get; set; }

    bool IsNormal => m_GameMode == RavazeRoveZide.Normal;
    bool IsTown => m_GameMode == RavazeRoveZide.Furniture;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        InitButtons();
        InitPackDataPage();
        trsFlyCoin = m_ItemCoins.TransIcon;
        trsFlyGem = m_ItemGems.TransIcon;
        trsFlyTicket = m_ItemTickets.TransIcon;
        (trsFlyStarExp, trsFlyChest) = (m_StarLevelRoot.trsFlyExp, m_StarLevelRoot.trsChest);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        m_ItemCoins.Follow(this, ItemTypeEnum.Coin);
        m_ItemCrystal.Follow(this, ItemTypeEnum.Crystal);
        m_ItemGems.Follow(this, ItemTypeEnum.Gem);
        m_ItemTickets.Follow(this, ItemTypeEnum.AdTicket);
        RegisterEvent(EventID.OnPackItemAdd, OnPackItemAdd);
        RegisterEvent(EventID.OnUpgradeInfo, OnUpgradeInfo);
        RegisterEvent(EventID.OnGameModeChanged, OnGameModeChanged);
        RegisterFeatureEvents();
        Show(m_BtnBonus, Bonus.CheckBonusTime());
        ShowMode(FarmMgr.S.gameMode);
        m_StarLevelRoot.DoOpen();
        IapRewardMgr.S.Granted.Add(ShowFeatures);
    }

    protected override void OnClose()
    {
        base.OnClose();
        m_StarLevelRoot.DoClose();
        // The sign over the player's head would go underground with him.
        arrival?.Kill();
        ShowMax(false);
        IapRewardMgr.S.Granted.Remove(ShowFeatures);
    }

    void OnGameModeChanged(int key, params object[] args)
    {
        if (args.Length > 0)
            ShowMode(args.Enum<RavazeRoveZide>(0));
    }

    void ShowMode(RavazeRoveZide mode)
    {
        m_GameMode = mode;
        m_ItemCoins.Object.SetActive(IsNormal);
        m_ItemCrystal.Object.SetActive(IsTown);
        m_ItemTickets.Object.SetActive(mode != RavazeRoveZide.LittleGame);
        m_StarLevelRoot.Object.SetActive(IsNormal);
        m_ReviewBar.Object.SetActive(IsTown);
        if (IsTown)
            m_ReviewBar.UpdateProgress();
        ShowFeatures();
        UpdatePackContent();
        m_ItemCrystal.SetValue(PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Crystal), ItemTypeEnum.Crystal);
    }
}
