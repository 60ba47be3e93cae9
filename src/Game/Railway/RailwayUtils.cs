namespace Quillmar.Game;

public static partial class RailwayUtils
{
    /// <summary>Names the cell of the track's grid.</summary>
    public static string GetPosStr(float x, float y, float z) => $"{(int)x}|{(int)y}|{(int)z}";
}
