/*
 * Fills in for coins what the shared heap logic of BuildingPileComponent leaves open: which bubble
 * shows the amount, and which payout empties the pile into the player's pack.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Earnings in coins.</summary>
public class BuildingMoneyComponent(int buildingId, Transform transMoney, Transform transMachineOut)
    : BuildingPileComponent(buildingId, transMoney, transMachineOut, ItemTypeEnum.Coin, "Pre_Cash")
{
    protected override MoneyBubble TakeBubble() => WorldNormalUIPanel.S.GetMoneyBubble();
    protected override void GiveBackBubble(MoneyBubble bubble) => WorldNormalUIPanel.S.RecycleMoneyBubble(bubble);
    protected override long PayOut(BuildingMoneyItem pile) => pile.GetAllMoney();
}
