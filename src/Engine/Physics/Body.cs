namespace Quillmar.Engine;

/// <summary>How a force acts: over the step or at once, on the mass or on the speed alone.</summary>
public enum ForceMode { Force = 0, Impulse = 1, VelocityChange = 2, Acceleration = 5 }

/// <summary>
/// Moves its object in the fixed step. Its colliders are those on the object and below it. A kinematic body passes
/// through everything; any other is stopped by the solids that its layer meets and slides along them.
/// </summary>
public sealed class Body : SceneComponent
{
    [Authored] public bool IsKinematic, UsesGravity = true;

    /// <summary>Forces and contacts turn it over. Characters leave this off: they stay upright and turn by themselves.</summary>
    [Authored] public bool Tumbles;
    [Authored] public float Mass = 1, Drag, AngularDrag = 0.05f;

    public Vector3 Velocity { get; set; }

    /// <summary>Radians a second about each axis of the world.</summary>
    public Vector3 AngularVelocity { get; set; }

    /// <summary>Goes there within this fixed step, as far as solids let it. To be called in each step of a walk.</summary>
    public void MoveTo(Vector3 place) { }

    public void AddForce(Vector3 force, ForceMode mode = ForceMode.Force) { }
    public void AddForceAt(Vector3 force, Vector3 place, ForceMode mode = ForceMode.Force) { }
    public void AddTorque(Vector3 torque, ForceMode mode = ForceMode.Force) { }
}
