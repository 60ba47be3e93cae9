namespace Quillmar.Game.Tests;

/// <summary>The player is in the furniture town.</summary>
public abstract class TownTest : LineTest
{
    protected TownTest() => Travel(MapData.FurnitureWorld);
}
