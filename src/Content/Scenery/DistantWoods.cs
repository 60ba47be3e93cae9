namespace Quillmar.Content;

/// <summary>The trees around a world, which nobody reaches: the outlines of the forest with a quarter of its triangles.</summary>
static class DistantWoods
{
    public static Mesh Tree(TreeKind kind, Land land)
    {
        if (kind.FarCrown == null)
            return Trees.Standing(kind, land);
        var (low, high) = land.LeavesOf(kind);
        var trunk = new ModelBuilder().Paint(Tint.Darker(kind.Wood.Bark, 0.1f), kind.Wood.Bark).Lathe([new(0.24f, 0), new(0.16f, 1.5f)], 5);
        return kind.FarCrown(trunk, low, high).Build(0.8f);
    }
}
