using System;

namespace Quillmar.Engine;

/// <summary>Everything that lies over the world.</summary>
public static class Interface
{
    /// <summary>What is to be drawn over the finished world, from back to front. Valid until the next frame.</summary>
    public static ReadOnlySpan<Quad> Quads => [];

    /// <summary>Grows when <see cref="Quads"/> has changed.</summary>
    public static int Version => 0;

    /// <summary>Places what hangs over the world and lays out what has changed.</summary>
    internal static void Arrange() { }
}
