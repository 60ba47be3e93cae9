/*
 * Fills the shared cluster logic with trees: each gets this cluster's transform, the force and the
 * torque, and a blow makes the root sway.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

public sealed class Interaction_Tree : Interaction_Base
{
    [Authored] public Vector3 m_Power, m_Torque;

    public override InteractionType m_InteractionType => InteractionType.Tree;

    protected override InteractionItem_Base MakeItem(SceneObject thing) => new InteractionItem_Tree(thing, Transform, m_Power, m_Torque);
    protected override void Shake(Transform root) => root.ShakeRotation(m_Strength, m_Duration, m_Vibrato, m_Randomness);
}
