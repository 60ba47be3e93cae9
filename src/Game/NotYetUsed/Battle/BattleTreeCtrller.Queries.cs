namespace Quillmar.Game;

public partial class BattleTreeCtrller
{
    /// <summary>It still stands.</summary>
    public bool IsTreeChoppable() => state != TreeStateEnum.Fallen;
}
