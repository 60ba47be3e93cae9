namespace Quillmar.Engine;

/// <summary>Looks along its own forward axis.</summary>
public class Camera : SceneComponent
{
    [Authored] public float FieldOfView = 35;
}
