/*
 * Ties a dot in the scene to a RedPointNode while the component is enabled. OnEnabled finds the
 * node, and Register subscribes and shows the present count at once; later changes arrive through
 * OnNodeChange.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shows a badge as a dot that breathes while there is something to see.</summary>
public class RedpointUI : SceneComponent
{
    [Authored] public SceneObject? m_GoRedpoint;

    /// <summary>The path of the badge.</summary>
    [Authored] public string m_NodeType = RedPointConst.root;

    protected RedPointNode? m_Node;
    Tween? m_Sequence;

    protected override void OnEnabled()
    {
        m_Node = RedPointMgr.S.GetNode(m_NodeType);
        Register();
    }

    protected virtual void Register()
    {
        m_Node!.onPointNumUpdate = OnNodeChange;
        OnNodeChange(m_Node);
    }

    protected override void OnDisabled()
    {
        m_Sequence?.Kill();
        // Takes out this component's handler only; a listener that has replaced it stays.
        m_Node?.onPointNumUpdate -= OnNodeChange;
    }

    protected virtual void OnNodeChange(RedPointNode node)
    {
        if (m_GoRedpoint == null)
            return;
        m_GoRedpoint.SetActive(node.redPointNum > 0);
        // A killed tween can leave the dot at any size, so the scale goes back to one before the
        // next starts.
        m_Sequence?.Kill();
        m_GoRedpoint.Transform.LocalScale = Vector3.One;
        if (node.redPointNum > 0)
            m_Sequence = BubbleAnim.PlayBreathEffect(m_GoRedpoint.Transform, 0.5f, -1);
    }
}
