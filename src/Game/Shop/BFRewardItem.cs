/*
 * Shows a tip under one item of a sale and keeps at most one tip open among the enabled items. The
 * items don't know each other: a tap toggles the item's own tip and sends an event, and the others
 * close theirs when they hear that a tip was opened.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>One thing of a sale. A tap shows what it is good for, and hides what another one says.</summary>
public class BFRewardItem : SceneComponent
{
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtReward = null!;
    [Authored] public Button m_BtnClick = null!;
    [Authored] public SceneObject m_GoTips = null!;

    bool m_ShowTips;

    protected override void OnEnabled()
    {
        Show(false);
        m_BtnClick.Clicked.Add(OnClick);
        EventSystem.S.Register(EventID.OnBFRewardItemClick, OnItemClick);
    }

    protected override void OnDisabled()
    {
        m_BtnClick.Clicked.Remove(OnClick);
        EventSystem.S.UnRegister(EventID.OnBFRewardItemClick, OnItemClick);
    }

    public void SetValue(long value) => m_TxtReward.Text = LongToShortHelper.Long2ShortStr(value);

    void Show(bool state)
    {
        m_ShowTips = state;
        m_GoTips.SetActive(state);
    }

    void OnClick()
    {
        Show(!m_ShowTips);
        // Starting from zero makes the tip pop up from nothing at each tap, not just at the first.
        m_GoTips.Transform.LocalScale = default;
        m_GoTips.Transform.ScaleTo(1, 0.2f).Eased(Ease.OutBack);
        EventSystem.S.Send(EventID.OnBFRewardItemClick, this, m_ShowTips);
    }

    void OnItemClick(int key, params object[] args)
    {
        // The sender hears its own event too, so it has to leave itself out. A tap that closes a
        // tip sends false and changes no other item.
        if (args is [BFRewardItem item, true, ..] && item != this)
            Show(false);
    }
}
