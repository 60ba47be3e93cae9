/*
 * Numbers the panels by their order alone: no member has an explicit value, so inserting, removing
 * or swapping one changes the numbers of others. A new panel therefore belongs at the end. The
 * counts in the margin mark every tenth member, which is every second row of five.
 */
namespace Quillmar.Game;

/// <summary>The game's panels. Tables and guides know the numbers: no member may move.</summary>
public enum UIID
{
    /* 0 */ LogoPanel, WorldUIPanel, CrossPanel, LoadingPanel, WorldNormalUIPanel,
    /// <summary>
    /// Continues the count at 5, so TaskPanel is 9.
    /// </summary>
    WorldTopUIPanel, NoAdsPanel, InterAdPanel, SignPanel, TaskPanel,
    /* 10 */ TaskRewardPanel, GamingPanel, MainPanel, UserPanel, QuickenPanel,
    StatsPanel, OrderPanel, MapPanel, EmployeePanel, SettingPanel,
    /* 20 */ OfflinePanel, ShopPanel, BonusPanel, ShopRewardPanel, ShopMgrRewardPanel,
    RewardAgainPanel, MgrListPanel, MapLevelPanel, MapLevelConfirmPanel, GuideJoystickPanel,
    /* 30 */ GuideTalkPanel, GuideWordPanel, CircleMaskPanel, UpgradePanel, MgrManagePanel,
    UpgradeRetrofitPanel, PromotionBagSmallPanel, PromotionBagBigPanel, PromotionVipPanel, ResearchPanel,
    /* 40 */ GemProvidePanel, MotoProvidePanel, HometownPanel, HometownUnlockPanel, BattleInventoryPanel,
    BattleChestUpPanel, BattleEquipChangePanel, BattleStartPanel, BattleSettlePanel, BattleGamingPanel,
    /* 50 */ BattleRankPanel, BattleRankRewardPanel, BattleRankGetRewardPanel, BattleGetChestPanel, RailwayMainPanel,
    /// <summary>
    /// RailwayMainPanel in the row above is 54 and RailwayBottomPanel is 55.
    /// </summary>
    RailwayBottomPanel, RailwayUpgradePanel, RailwaySupplyPanel, RailwaySettlePanel, RailwayRewardPanel,
    /* 60 */ RailwayMinePanel, RailwayMineUpgradePanel, RailwayMineBoostPanel, SkinPanel, BuyPlayerSkinPanel,
    PromotionAdChopPanel, PromotionAdSpdPanel, PromotionAdBagPanel, AgreementPanel, AgreementTipPanel,
    /* 70 */ TownPanel, BonusCrystalPanel, FurnitureOfflinePanel, DigGamingPanel, DigUpgradePanel,
    /// <summary>
    /// DigLackPanel is 75 and PassportPanel 79; after LevelRewardPanel with 80, the next new member
    /// gets 81.
    /// </summary>
    DigLackPanel, BottomBarPanel, BlackFridayPanel, BuyPassportPanel, PassportPanel,
    /* 80 */ LevelRewardPanel,
}
