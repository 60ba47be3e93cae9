using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>Paths and ponds lie where the ground lies, also if its world stands far from the others.</summary>
sealed class GroundPlace : SceneComponent
{
    /// <summary>Of a world in the middle.</summary>
    [Authored] public Vector4 Area;

    protected override void OnStarted() =>
        Object.Get<MeshRenderer>()!.SharedMaterial!.Set("area", Area + new Vector4(Transform.Position.X, Transform.Position.Z, 0, 0));
}
