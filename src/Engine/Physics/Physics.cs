namespace Quillmar.Engine;

/// <summary>Bodies, triggers and ray casts.</summary>
public static class Physics
{
    internal static void Step() { }
}
