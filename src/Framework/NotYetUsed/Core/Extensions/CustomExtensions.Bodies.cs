/*
 * Each method goes through what GetAllBelow finds and writes the same value to each, or pushes
 * each alike; earlier values are not remembered, so they cannot be restored from here.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>All active bodies and colliders on an object and below it at once.</summary>
public static partial class CustomExtensions
{
    /// <summary>Those tagged "StayKinematic" always are.</summary>
    public static void SetRigidBodiesKinematic(this SceneObject thing, bool state)
    {
        // The tag is read from the body's own object, so a tag on the root does not hold its
        // limbs.
        foreach (var body in thing.GetAllBelow<Body>())
            body.IsKinematic = state || body.Object.Tag == "StayKinematic";
    }

    public static void SetColliderEnable(this SceneObject thing, bool state)
    {
        foreach (var collider in thing.GetAllBelow<Collider>())
            collider.IsEnabled = state;
    }

    public static void AddRigidBodiesForce(this SceneObject thing, Vector3 force, ForceMode mode)
    {
        // Each body gets the full vector, not a share of it: 10 on a figure of 12 bodies makes 120
        // in all.
        foreach (var body in thing.GetAllBelow<Body>())
            body.AddForce(force, mode);
    }

    public static void SetRigidBodiesDrag(this SceneObject thing, float drag)
    {
        foreach (var body in thing.GetAllBelow<Body>())
            body.Drag = drag;
    }

    public static void SetRigidBodiesAngularDrag(this SceneObject thing, float drag)
    {
        foreach (var body in thing.GetAllBelow<Body>())
            body.AngularDrag = drag;
    }
}
