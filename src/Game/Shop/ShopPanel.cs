using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// One page with what can be bought, one with what gems are exchanged for. Argument: the item that the player is short of.
/// </summary>
[CoversWorld]
public class ShopPanel : PursePanel
{
    const float HintAside = 0.1f, HintMoves = 0.1f, HintStays = 1;

    [Authored] public Button m_BtnPurchase = null!, m_BtnExchange = null!;
    /// <summary>What stands in the place of the button while its page is open.</summary>
    [Authored] public SceneObject m_ObjTagPurchase = null!, m_ObjTagExchange = null!;
    [Authored] public SceneObject m_ObjRootPurchase = null!, m_ObjRootExchange = null!, m_ObjRootGiftbag = null!;
    [Authored] public Transform m_TrsHint = null!;
    [Authored] public Label m_TxtHint = null!;
    [Authored] public ShopItem[] m_Items = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnPurchase.Clicked.Add(OnClickPurchase);
        m_BtnExchange.Clicked.Add(OnClickExchange);
        foreach (var item in m_Items)
            item.OnInit();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnClickExchangeItemHint, OnClickExchangeItemHint);
        RegisterEvent(EventID.OnGiftBagPurchased, OnGiftBagPurchased);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        OnGiftBagPurchased(0);
        if (args.Length > 0 && args.Enum<ItemTypeEnum>(0) == ItemTypeEnum.Coin)
            OnClickExchange();
        else
            OnClickPurchase();
    }

    /// <summary>In the town, where an offer can lead here too, gems would buy next to no coins.</summary>
    internal static bool hasExchange => GuideMgr.S.IsGuideFinish(Define.KEY_GUIDE_INDEX) && FarmMgr.S.gameMode == RavazeRoveZide.Normal;

    void OnClickPurchase() => ShowPage(isExchange: false);
    void OnClickExchange() => ShowPage(isExchange: true);

    void ShowPage(bool isExchange)
    {
        m_BtnPurchase.Object.SetActive(isExchange);
        m_BtnExchange.Object.SetActive(!isExchange && hasExchange);
        m_ObjTagPurchase.SetActive(!isExchange);
        m_ObjRootPurchase.SetActive(!isExchange);
        m_ObjTagExchange.SetActive(isExchange);
        m_ObjRootExchange.SetActive(isExchange);
    }

    void OnGiftBagPurchased(int key, params object[] args) => m_ObjRootGiftbag.SetActive(!IapRewardMgr.S.IsBagPurchased);

    /// <summary>The bubble grows out of what was tapped, and is soon gone again.</summary>
    void OnClickExchangeItemHint(int key, params object[] args)
    {
        if (args is not [string text, Vector3 place, ..])
            return;
        Tweens.Kill(m_TrsHint);
        m_TxtHint.Text = text;
        m_TrsHint.Position = place - Vector3.UnitX * HintAside;
        m_TrsHint.LocalScale = default;
        m_TrsHint.Object.SetActive(true);
        m_TrsHint.ScaleTo(1, HintMoves).OnComplete(() => m_TrsHint.ScaleTo(0, HintMoves).Delayed(HintStays));
    }

    protected override void OnClose()
    {
        base.OnClose();
        foreach (var item in m_Items)
            item.OnClose();
        PromotionMgr.S.CheckPromotionLevel();
    }
}
