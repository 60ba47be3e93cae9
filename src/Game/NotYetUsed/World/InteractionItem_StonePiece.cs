/*
 * Switches one piece of a stone between resting in its place and flying as a physics body. The
 * resting pose is recorded on construction, so the piece must still be in place then.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A piece of a stone. It is a body of its own only while it flies.</summary>
public sealed class InteractionItem_StonePiece(SceneObject piece)
{
    readonly MeshCollider m_MeshCollider = AddCollider(piece);
    readonly Vector3 m_InitPos = piece.Transform.LocalPosition;
    readonly Quaternion m_InitRot = piece.Transform.LocalRotation;
    Body? m_Rigidbody;

    public SceneObject GameObject => piece;

    static MeshCollider AddCollider(SceneObject piece)
    {
        var hull = piece.Add<MeshCollider>();
        hull.IsEnabled = false;
        return hull;
    }

    /// <summary>
    /// Repeated calls do no harm: a second true keeps the body there is, and false without a body
    /// only disables the collider. Clearing the field lets the next true make a new body.
    /// </summary>
    public void SetRigCol(bool active)
    {
        m_MeshCollider.IsEnabled = active;
        if (active)
        {
            m_Rigidbody ??= (Body)piece.Add(new Body { Tumbles = true });
            return;
        }
        m_Rigidbody?.IsEnabled = false;
        m_Rigidbody?.Destroy();
        m_Rigidbody = null;
    }

    public void AddForceAtPosition(Vector3 force, Vector3 pos) => m_Rigidbody?.AddForceAt(force, pos);

    public void InitPosRot() => (piece.Transform.LocalPosition, piece.Transform.LocalRotation) = (m_InitPos, m_InitRot);
}
