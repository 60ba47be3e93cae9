namespace Quillmar.Game;

/// <summary>What a character does.</summary>
public enum RoleStateEnum { Idle, Walk, Run, Collect, Sitting, Check, Carrying, Harvesting, ShakeTree, Chopping, Digging, Fishing, Win, Lose }
