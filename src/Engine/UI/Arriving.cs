namespace Quillmar.Engine;

/// <summary>Comes in its own way when the <see cref="Entrance"/> above it is shown.</summary>
public class Arriving : SceneComponent
{
    [Authored] public Arrival How;
}
