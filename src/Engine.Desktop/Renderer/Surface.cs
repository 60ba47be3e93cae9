namespace Quillmar.Engine.Desktop;

/// <summary>How the materials that name it are drawn. Their numbers, vectors and textures are the inputs of its shaders.</summary>
public sealed record Surface(string Name, string Vertex, string Fragment)
{
    /// <summary>Drawn after all that is solid, from far to near, mixed with what lies behind.</summary>
    public bool IsTransparent { get; init; }

    public bool HasTwoSides { get; init; }

    /// <summary>Only the pass that asks for this tag draws it; none: it belongs to the picture itself.</summary>
    public string Tag { get; init; } = "";

    /// <summary>Among solid ones, higher ones come later: what covers much of the picture should find it covered already.</summary>
    public int Order { get; init; }
}
