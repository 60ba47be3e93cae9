namespace Quillmar.Game;

/// <summary>The shops of the furniture town have earned crystals, and the town a better name.</summary>
[CoversWorld]
public class FurnitureOfflinePanel() : AbsencePanel(ItemTypeEnum.Crystal, isReviewed: true)
{
    protected override long GetEarnings(int minutes) => BonusMgr.S.GetFurnitureBonus(minutes);
}
