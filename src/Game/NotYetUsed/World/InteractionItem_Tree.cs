/*
 * Pushes a tree over with a force and a torque, hides it by scaling it to zero, and grows it back
 * to full size. The body exists only from PlayAction to Completed, which also restores the pose
 * recorded on construction.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A tree of a cluster: it is pushed over, vanishes, and grows again where it stood.</summary>
public sealed class InteractionItem_Tree(SceneObject thing, Transform parent,
    Vector3 power, Vector3 torque) : InteractionItem_Base(thing, parent)
{
    readonly Vector3 m_InitPos = thing.Transform.LocalPosition;
    readonly Quaternion m_InitRot = thing.Transform.LocalRotation;
    Body? p_Rigidbody;

    Transform Tree => p_GameObject.Transform;

    public override void PlayAction()
    {
        p_Rigidbody ??= (Body)p_GameObject.Add(new Body { Tumbles = true });
        p_Rigidbody.AddForce(power);
        p_Rigidbody.AddTorque(torque);
    }

    public override void Completed()
    {
        p_IsCompleted = true;
        // A resize still running would overwrite the zero scale set next.
        StopResizing();
        Tree.LocalScale = default;
        // Without a body no push has moved the tree, so there is no pose to restore.
        if (p_Rigidbody == null)
            return;
        p_Rigidbody.IsEnabled = false;
        p_Rigidbody.Destroy();
        (p_Rigidbody, Tree.LocalPosition, Tree.LocalRotation) = (null, m_InitPos, m_InitRot);
    }

    public override void Recover()
    {
        p_IsCompleted = false;
        // The tree is already back in its pose, so only its size has to grow.
        Resize(0, 1, 0.5f, size => Tree.LocalScale = new(size)).OnComplete(PlayInit);
    }
}
