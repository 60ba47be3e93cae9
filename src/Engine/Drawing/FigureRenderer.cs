namespace Quillmar.Engine;

/// <summary>Shows a model whose rigid parts move with bones.</summary>
public class FigureRenderer : Renderer
{
    [Authored] public Mesh Figure = null!;

    /// <summary>How each bone carries its part from the standing figure into the pose, within the object's own frame. None: it stands.</summary>
    public Matrix4x4[]? Bones;
}
