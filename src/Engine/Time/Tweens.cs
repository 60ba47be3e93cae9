namespace Quillmar.Engine;

/// <summary>Values that glide.</summary>
public static class Tweens
{
    /// <summary>Those that run in fixed steps.</summary>
    internal static void AdvanceStep() { }

    internal static void Advance() { }
}
