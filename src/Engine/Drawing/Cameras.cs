namespace Quillmar.Engine;

/// <summary>All cameras, in the order in which they are drawn.</summary>
public static class Cameras
{
    internal static void Follow() { }
}
