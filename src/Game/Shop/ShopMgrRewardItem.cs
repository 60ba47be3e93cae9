using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A card with a manager who got tickets. They fill the bar to his next level.</summary>
public class ShopMgrRewardItem : ShopRewardItem
{
    /// <summary>The bar and the tag wait until the card is there.</summary>
    const float Pause = 0.1f;

    [Authored] public SceneObject m_ObjTagNew = null!;
    [Authored] public Image m_ImgFill = null!;
    [Authored] public Label m_TxtName = null!;

    ManagerInfoRecorder? m_Data;

    /// <param name="record">With the new tickets.</param>
    public void SetInfo(AbstractPage panel, int count, string name, string iconName, ManagerInfoRecorder? record, bool isNew)
    {
        SetInfo(panel, iconName, $"+{count}");
        (m_Data, m_TxtName.Text, m_ImgFill.FillAmount) = (record, name, 0);
        m_ObjTagNew.SetActive(isNew);
        m_ObjTagNew.Transform.LocalScale = m_TxtName.Transform.LocalScale = default;
    }

    public void Show(float delay, float duration)
    {
        if (m_Data == null)
            return;
        var share = m_Data.IsLevelMax() ? 1 : m_Data.ticket / (float)Define.MGR_TICKET_EXPS[m_Data.lvl];
        Tweens.Value(m_ImgFill, static bar => bar.FillAmount, static (bar, value) => bar.FillAmount = value, share, duration)
            .Delayed(delay + Pause);
        m_ObjTagNew.Transform.ScaleTo(1, duration).Delayed(delay + Pause);
        m_TxtName.Transform.ScaleTo(1, duration).Delayed(delay);
    }

    public override void DoClean()
    {
        base.DoClean();
        foreach (var part in (object[])[m_TxtName.Transform, m_ObjTagNew, m_ImgFill])
            Tweens.Kill(part, complete: true);
    }
}
