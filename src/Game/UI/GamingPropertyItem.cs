using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A counter of something that the player owns. Its "+" opens the shop where that can be bought.</summary>
public class GamingPropertyItem : SceneComponent
{
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtVal = null!;
    [Authored] public Button m_BtnClick = null!;
    [Authored] public Image m_ImgAdd = null!;

    readonly RollingNumber m_Amount = new();
    ItemTypeEnum m_Type;

    /// <summary>Where what is won flies to.</summary>
    public Transform TransIcon => m_ImgIcon.Transform;

    protected override void OnEnabled() => m_BtnClick.Clicked.Add(OnClick);
    protected override void OnDisabled() => m_BtnClick.Clicked.Remove(OnClick);

    void OnClick() => EventSystem.S.Send(EventID.OnOpenShopPage, m_Type);

    public void SetValue(long val, ItemTypeEnum type)
    {
        m_Type = type;
        m_Amount.Set(m_TxtVal, val);
    }

    /// <inheritdoc cref="RollingNumber.Follow"/>
    public void Follow(AbstractPage page, ItemTypeEnum type)
    {
        m_Type = type;
        m_Amount.Follow(page, m_TxtVal, type);
    }

    /// <summary>The head of a page from which no way leads to the shop.</summary>
    public static void ShowPurse(AbstractPage page, GamingPropertyItem coins, GamingPropertyItem gems, GamingPropertyItem tickets)
    {
        coins.Follow(page, ItemTypeEnum.Coin);
        gems.Follow(page, ItemTypeEnum.Gem);
        tickets.Follow(page, ItemTypeEnum.AdTicket);
        foreach (var counter in (GamingPropertyItem[])[coins, gems, tickets])
            counter.SetCanAdd(false);
    }

    public void SetCanAdd(bool state)
    {
        m_BtnClick.IsEnabled = state;
        m_ImgAdd.Object.SetActive(state);
    }
}
