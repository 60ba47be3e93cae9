namespace Quillmar.Engine;

/// <summary>Everything that lies over the world.</summary>
public static class Interface
{
    /// <summary>Places what hangs over the world and lays out what has changed.</summary>
    internal static void Arrange() { }
}
