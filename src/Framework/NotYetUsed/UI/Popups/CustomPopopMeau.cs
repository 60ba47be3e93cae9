using Quillmar.Engine;

namespace Tolvane;

/// <summary>A button out of which others come, in a row or a column, the last child first.</summary>
public class CustomPopopMeau : FoldingMenu
{
    [Authored] public Vector2 m_Direction = new(0, 1);
    [Authored] public Transform? m_ContextRoot;
    /// <summary>In canvas units a second.</summary>
    [Authored] public float m_AnimSpeed = 200;
    [Authored] public Button m_ControllerButton = null!;

    /// <summary>How many of the children are in use.</summary>
    protected int m_ButtonCount;

    protected virtual int CountButtons() => m_ContextRoot?.ChildCount ?? 0;

    /// <summary>Between the button and the first of them.</summary>
    protected virtual float Gap => 4;

    protected override void OnCreated()
    {
        m_ButtonCount = CountButtons();
        m_ControllerButton.Clicked.Add(OnClickSelf);
        Pull();
    }

    protected Transform Slot(int index) => m_ContextRoot!.GetChild(m_ContextRoot.ChildCount - 1 - index);

    public override void Pop() => MoveAll(eState.kPop);
    public override void Pull() => MoveAll(eState.kPull);

    void MoveAll(eState state)
    {
        if (m_ContextRoot == null)
            return;
        m_CurrentState = state;
        var (place, seconds) = (Gap * m_Direction, 0f);
        for (var i = 0; i < m_ContextRoot.ChildCount; i++)
        {
            var slot = (RectTransform)Slot(i);
            if (i >= m_ButtonCount)
            {
                Tweens.Kill(slot);
                slot.Object.SetActive(false);
                continue;
            }
            place += slot.Size * m_Direction;
            seconds = Move(slot, state == eState.kPop ? new(place, 0) : Vector3.Zero, m_AnimSpeed, out var tween);
            if (state == eState.kPop)
                slot.Object.SetActive(true);
            else
                tween.OnComplete(() => slot.Object.SetActive(false));
        }
        OnMoving(seconds);
    }

    /// <summary>Told how long the last one takes.</summary>
    protected virtual void OnMoving(float seconds) { }
}
