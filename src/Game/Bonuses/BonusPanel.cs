using Tolvane;

namespace Quillmar.Game;

/// <summary>The wheel of the forests. It pays coins.</summary>
[CoversWorld]
public class BonusPanel() : WheelPanel(ItemTypeEnum.Coin)
{
    protected override long GetBaseReward() => BonusMgr.S.GetExtraBonus();
    protected override string GetExtraText(int? percent) =>
        percent == null ? TDLanguageTable.Get("Freemoney_des2") : TDLanguageTable.GetFormat("Freemoney_des1", $"{percent}%");
}
