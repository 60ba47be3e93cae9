namespace Quillmar.Game;

/// <summary>The box of the furniture town.</summary>
public class CrystalDropBoxCtrller() : DropBoxCtrller("shoutuo_shuijing_icon", UIID.BonusCrystalPanel);
