namespace Quillmar.Game;

public partial class WorldTopUIPanel
{
    public static WorldTopUIPanel S { get; } = new();

    /// <summary>Stars to the player's level.</summary>
    public void FlyStarExp(Vector3 pos, int count = 15) { }
}
