namespace Tolvane;

/// <summary>A square cell of the sheet with all emojis: its lower left corner and its side, as shares of the sheet.</summary>
public readonly record struct EmojiInfo(float x, float y, float size);
