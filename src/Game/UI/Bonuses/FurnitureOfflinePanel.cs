namespace Quillmar.Game;

/// <summary>The shops of the furniture town have earned crystals, and the town a better name.</summary>
public class FurnitureOfflinePanel() : AbsencePanel(ItemTypeEnum.Crystal)
{
    protected override long GetEarnings(int minutes) => BonusMgr.S.GetFurnitureBonus(minutes);

    protected override void Pay(long amount, string source = "")
    {
        base.Pay(amount, source);
        WorldInfoMgr.data.furnitureTownData.AddReviewExp(amount);
    }
}
