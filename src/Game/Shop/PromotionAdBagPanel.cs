/*
 * Points the shared ad offer at the upgrade in packUpId.
 */
namespace Quillmar.Game;

/// <summary>A bigger backpack.</summary>
public class PromotionAdBagPanel() : PromotionAdPanel("PromoUpBag")
{
    protected override int GetUpgradeId(TDRoleConf player) => player.packUpId;
}
