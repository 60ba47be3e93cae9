using Tolvane;

namespace Quillmar.Game;

/// <summary>The wheel of the furniture town. It pays crystals.</summary>
[CoversWorld]
public class BonusCrystalPanel() : WheelPanel(ItemTypeEnum.Crystal)
{
    protected override long GetBaseReward() => BonusMgr.S.GetExtraCrystalBonus();
    protected override string GetExtraText(int? percent) =>
        percent == null ? TDLanguageTable.Get("Freecrystal_des2") : TDLanguageTable.GetFormat("Freecrystal_des1", percent) + "%";
}
