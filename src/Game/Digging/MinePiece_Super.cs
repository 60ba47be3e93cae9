namespace Quillmar.Game;

/// <summary>A nugget pays like a stone, but more.</summary>
public sealed class MinePiece_Super : DiggerPiece;
