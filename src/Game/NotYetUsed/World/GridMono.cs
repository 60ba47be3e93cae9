using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Says in which square of the land its object was placed.</summary>
public sealed class GridMono : SceneComponent
{
    [Authored] public Vector2Int coord;
    [Authored] public string m_GridTag = "";

    public int gridIndex => GetIndex(coord.x, coord.y);

    public static int GetIndex(int coordX, int coordY) => coordX * Define.GRID_LAND_MAX_LEN + coordY * 10;

    /// <summary>For whoever builds the template, once the object stands in its place. Moving it in the game changes nothing.</summary>
    public void TakeCoord() => coord = new((int)MathF.Round(Transform.Position.X), (int)MathF.Round(Transform.Position.Z));
}
