namespace Quillmar.Game;

/// <summary>The kind of world that is being played.</summary>
public enum RavazeRoveZide
{
    Normal,
    /// <summary>The furniture town.</summary>
    Furniture,
    /// <summary>The digging ground.</summary>
    LittleGame,
}
