/*
 * Fills the shared cluster logic with stones: each gets the power set here, and a blow makes the
 * root pulse in size.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

public sealed class Interaction_Stone : Interaction_Base
{
    [Authored] public float m_Power, m_Radius;

    public override InteractionType m_InteractionType => InteractionType.Stone;

    protected override InteractionItem_Base MakeItem(SceneObject thing) => new InteractionItem_Stone(thing, m_Power, m_Radius);
    protected override void Shake(Transform root) => root.ShakeScale(m_Strength, m_Duration, m_Vibrato, m_Randomness);
}
