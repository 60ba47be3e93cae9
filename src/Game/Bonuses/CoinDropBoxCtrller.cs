namespace Quillmar.Game;

/// <summary>The box of the wood worlds.</summary>
public class CoinDropBoxCtrller() : DropBoxCtrller("GamingIcon_GetBonus", UIID.BonusPanel);
