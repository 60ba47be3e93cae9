namespace Quillmar.Game;

/// <summary>What was won, and how much of it.</summary>
public class RewardAgainPanelItem : ShopRewardItem;
