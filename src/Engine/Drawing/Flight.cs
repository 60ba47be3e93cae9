using System;

namespace Quillmar.Engine;

/// <summary>
/// How small things fly. Where each of them is depends only on its number and its age, so an effect needs no memory.
/// </summary>
/// <param name="Count">Of a burst; the numbers of the next burst follow on.</param>
/// <param name="Life">Seconds until each of them is gone.</param>
/// <param name="Place">The frame of one, by its number and its age in seconds, within the object.</param>
public sealed record Flight(int Count, float Life, Func<int, float, Matrix4x4> Place) : IShared
{
    /// <summary>Seconds from one to the next, in an endless stream; 0: all at once.</summary>
    public float Every { get; init; }

    /// <summary>How far they get.</summary>
    public float Reach { get; init; } = 4;
}
