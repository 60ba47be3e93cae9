/*
 * Slides a set of elements between two places when the control button is clicked. Pop and Pull set
 * one state for the whole menu and start every item. Each item has its own speed, so they may
 * arrive at different times.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Elements that slide between two places each, all at once. They begin folded out.</summary>
public sealed class PopupAction : FoldingMenu
{
    public sealed class PopItem
    {
        /// <summary>Where it is when folded out.</summary>
        public Vector3 m_StartPos;
        public Vector3 m_EndPos;
        public Transform m_ContextRoot = null!;
        /// <summary>In canvas units a second.</summary>
        public float m_AnimSpeed = 200;
        public Image? m_DirImage;

        public float Pop() => Go(m_StartPos, 180);
        public float Pull() => Go(m_EndPos, 0);

        /// <summary>
        /// The arrow turns for as long as the element moves: 100 units at a speed of 200 take both
        /// 0.5 seconds.
        /// </summary>
        float Go(Vector3 place, float angle)
        {
            var seconds = Move(m_ContextRoot, place, m_AnimSpeed, out _);
            Turn(m_DirImage, angle, seconds);
            return seconds;
        }
    }

    [Authored] public PopItem[] m_PopItemArray = [];
    [Authored] public Button? m_ControlButton;

    protected override void OnCreated()
    {
        m_ControlButton?.Clicked.Add(OnClickSelf);
        Pop();
    }

    public override void Pop()
    {
        // At creation the state is still kNone, so the first Pop gets through. With no items the
        // state doesn't change either.
        if (m_CurrentState == eState.kPop || m_PopItemArray.Length == 0)
            return;
        m_CurrentState = eState.kPop;
        foreach (var item in m_PopItemArray)
            item.Pop();
    }

    public override void Pull()
    {
        if (m_CurrentState == eState.kPull || m_PopItemArray.Length == 0)
            return;
        m_CurrentState = eState.kPull;
        foreach (var item in m_PopItemArray)
            item.Pull();
    }
}
