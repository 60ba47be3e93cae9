/*
 * Points the shared ad offer at the upgrade in spdUpId.
 */
namespace Quillmar.Game;

/// <summary>Quicker boots.</summary>
public class PromotionAdSpdPanel() : PromotionAdPanel("PromoUpSpd")
{
    protected override int GetUpgradeId(TDRoleConf player) => player.spdUpId;
}
