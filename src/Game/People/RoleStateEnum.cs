namespace Quillmar.Game;

/// <summary>What a character's body does, below or above the belt. The lumber battle uses the same numbers.</summary>
public enum RoleStateEnum
{
    Idle, Walk, Run, Collect, Sitting, Check, Carrying, Harvesting, ShakeTree, Chopping, Digging, Fishing, Win, Lose,
}
