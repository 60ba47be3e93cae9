namespace Quillmar.Game;

public enum FarmArrowType
{
    /// <summary>Rides above the player and turns towards the goal.</summary>
    ManArrow,
    /// <summary>Stands over the goal.</summary>
    TargetArrow,
}
