
namespace Quillmar.Content;

/// <summary>The trees around a world, which nobody reaches: the outlines of the forest with a quarter of its triangles.</summary>
static class DistantWoods
{
    public static Mesh Tree(TreeKind kind, Land land)
    {
        var ((low, high), bark) = (land.Leaves[kind], Wood.Of(kind).Bark);
        if (kind is TreeKind.Pine or TreeKind.Redwood)
            return Trees.Standing(kind, land);
        var model = new ModelBuilder().Paint(Tint.Darker(bark, 0.1f), bark).Lathe([new(0.24f, 0), new(0.16f, 1.5f)], 5);
        model.Paint(low, high, speckle: 0.08f);
        return (kind switch
        {
            TreeKind.Birch => model.Blobs(0.06f, 0.45f, 0, (new(0, 2.35f, 0), 0.86f, 2), (new(0.25f, 1.85f, -0.25f), 0.66f, 1)),
            TreeKind.Oak => model.Blobs(0.07f, 0.45f, 0, (new(0, 2.4f, 0), 1.02f, 2), (new(0.6f, 1.8f, -0.4f), 0.72f, 1), (new(-0.5f, 1.8f, -0.3f), 0.76f, 1)),
            _ => model.Blob(new(0, 1.55f, 0), new Vector3(1.2f, 0.6f, 1.2f), 0.1f, 1, 0, 0.3f).Blob(new(0.1f, 2.2f, 0.1f), new Vector3(0.95f, 0.55f, 0.95f), 0.1f, 1, 1, 0.3f)
                .Blob(new(0, 2.85f, 0), new Vector3(0.66f, 0.5f, 0.66f), 0.1f, 1, 2, 0.3f),
        }).Build(0.8f);
    }
}
