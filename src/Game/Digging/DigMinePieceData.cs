namespace Quillmar.Game;

/// <summary>A loose piece that waits to be picked up.</summary>
public sealed class DigMinePieceData
{
    public int uid;
    /// <summary>0 stone, 1 crystal, 2 super mine.</summary>
    public int type;
    public int price;
    public int level;
}
