namespace Quillmar.Game;

public enum BuildingStateEnum
{
    /// <summary>A building that must come first is still locked.</summary>
    Hidden,
    /// <summary>Waits to be paid for.</summary>
    Locked,
    Activated,
    /// <summary>Waits for the star level of the first map.</summary>
    LockedPlayerLv,
}
