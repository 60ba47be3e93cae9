namespace Quillmar.Engine;

/// <summary>Shows a model whose rigid parts move with bones.</summary>
public class FigureRenderer : Renderer
{
    [Authored] public Mesh Figure = null!;

    /// <summary>How each bone carries its part from the standing figure into the pose, within the object's own frame. None: it stands.</summary>
    public Matrix4x4[]? Bones;

    /// <summary>With room for stretched limbs.</summary>
    public override (Vector3 Middle, float Radius) Reach => Figure == null ? default : Around((Figure.Reach.Middle, Figure.Reach.Radius * 1.3f));
}
