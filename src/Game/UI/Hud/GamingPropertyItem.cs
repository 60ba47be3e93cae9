using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A counter of something that the player owns. Its "+" opens the shop where that can be bought.</summary>
public class GamingPropertyItem : SceneComponent
{
    const float CountSeconds = 0.5f;

    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtVal = null!;
    [Authored] public Button m_BtnClick = null!;
    [Authored] public Image m_ImgAdd = null!;

    ItemTypeEnum m_Type;
    long m_Value, m_Shown;

    /// <summary>Where what is won flies to.</summary>
    public Transform TransIcon => m_ImgIcon.Transform;

    protected override void OnEnabled() => m_BtnClick.Clicked.Add(OnClick);
    protected override void OnDisabled() => m_BtnClick.Clicked.Remove(OnClick);

    void OnClick() => EventSystem.S.Send(EventID.OnOpenShopPage, m_Type);

    public void SetValue(long val, ItemTypeEnum type)
    {
        Tweens.Kill(this);
        (m_Type, m_Value) = (type, val);
        Show(val);
    }

    /// <summary>The player got or paid some: the number runs to the new amount.</summary>
    public void CountTo(long val)
    {
        if (val == m_Value)
            return;
        m_Value = val;
        var from = m_Shown;
        Tweens.Kill(this);
        Tweens.Value(0, 1, CountSeconds, share => Show(share < 1 ? from + (long)((val - from) * (double)share) : val)).Eased(Ease.OutQuad).For(this).OnComplete(m_TxtVal.Transform.Pulse);
    }

    void Show(long val)
    {
        m_Shown = val;
        m_TxtVal.Text = LongToShortHelper.Long2ShortStr(val);
    }

    public void SetCanAdd(bool state)
    {
        m_BtnClick.IsEnabled = state;
        m_ImgAdd.Object.SetActive(state);
    }
}
