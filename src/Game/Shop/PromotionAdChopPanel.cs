/*
 * Points the shared ad offer at the upgrade in toolUpId.
 */
namespace Quillmar.Game;

/// <summary>A sharper axe.</summary>
public class PromotionAdChopPanel() : PromotionAdPanel("PromoUpChop")
{
    protected override int GetUpgradeId(TDRoleConf player) => player.toolUpId;
}
