namespace Tolvane;

/// <summary>The paths of all badges; each constant here is a node of the tree.</summary>
public static class RedPointConst
{
    public const string root = "Root";
}
