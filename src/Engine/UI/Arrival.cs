namespace Quillmar.Engine;

/// <summary>How a part of a panel comes, apart from fading in with the whole panel.</summary>
public enum Arrival
{
    /// <summary>A little past its size; it shrinks as it goes: a window.</summary>
    Grow,
    /// <summary>What lies on it follows piece by piece, from a little below: rows and cards.</summary>
    Follow,
    /// <summary>What lies on it pops up piece by piece: prizes.</summary>
    Pop,
    /// <summary>When all others are there, piece by piece: the buttons below a prize.</summary>
    Last,
    /// <summary>Beams of light.</summary>
    Shine,
    /// <summary>From above the window: the head of a page.</summary>
    Drop,
    /// <summary>A little from below: the content of a page.</summary>
    Rise,
}
