namespace Quillmar.Game;

/// <summary>A splinter of a crystal pays gems.</summary>
public sealed class MinePiece_Crystal : DiggerPiece
{
    public override void AddRewards()
    {
        PackMgr.S.AddPlayerItem(value, ItemTypeEnum.Gem);
        // The purse and the splinter that is gone from the ground lie in different files.
        Rewards.Keep();
    }
}
