/*
 * Fits the shared pile logic of BuildingPileComponent to crystals: the constructor fixes the item
 * type and the object name, and the overrides supply the crystal bubble and the payout.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Earnings in crystals.</summary>
public class BuildingCrystalComponent(int buildingId, Transform transMoney, Transform transMachineOut)
    : BuildingPileComponent(buildingId, transMoney, transMachineOut, ItemTypeEnum.Crystal, "Pre_Crystal")
{
    protected override MoneyBubble TakeBubble() => WorldNormalUIPanel.S.GetCrystalBubble();
    protected override void GiveBackBubble(MoneyBubble bubble) => WorldNormalUIPanel.S.RecycleCrystalBubble(bubble);
    protected override long PayOut(BuildingMoneyItem pile) => pile.GetAllCrystal();
}
