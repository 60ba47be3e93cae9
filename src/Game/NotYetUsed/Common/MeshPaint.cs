using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The patterns with which a model can be painted.</summary>
public class MeshPaint : SceneComponent
{
    public record Detail(Texture? _texture, Texture? _normal, Vector2 _tiling);

    [Authored] public Detail[] Details = [];
}
