using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>An offer of the shop. The panel wakes it when it opens, and ends it when it closes.</summary>
public abstract class ShopItem : SceneComponent
{
    [Authored] public string m_ProductId = "";
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label? m_TxtReward, m_TxtDesc, m_TxtPrice, m_TxtHint;
    [Authored] public Button? m_BtnHint;
    [Authored] public Button m_BtnPurchase = null!;

    protected readonly EventRegisterHelper m_Events = new(EventSystem.S);

    /// <summary>None if the shop does not know it; then the offer stays as it was laid out.</summary>
    protected IapItemConf? m_Conf { get; private set; }

    /// <summary>What was bought last is still being shown: a double tap would buy it twice.</summary>
    static bool isBusy => UIMgr.S.IsPanelWanted(UIID.ShopRewardPanel) || UIMgr.S.IsPanelWanted(UIID.ShopMgrRewardPanel);

    public virtual void OnInit()
    {
        m_Conf = IapRewardMgr.S.itemConf?.GetProdConfById(m_ProductId);
        m_BtnHint?.Clicked.Add(OnClickHint);
        m_BtnPurchase.Clicked.Add(() => Use(OnClickPurchase));
    }

    protected void Use(System.Action offer)
    {
        if (m_Conf != null && !isBusy)
            offer();
    }

    protected virtual void OnClickHint() { }
    protected abstract void OnClickPurchase();

    /// <summary>Or when it can be had.</summary>
    protected void ShowPrice()
    {
        m_BtnPurchase.LooksOff = LocalStore.GetWait(m_ProductId) > 0;
        m_TxtPrice?.Text = LocalStore.GetPrice(m_ProductId);
    }

    public virtual void OnClose() => m_Events.UnRegisterAll();
}
