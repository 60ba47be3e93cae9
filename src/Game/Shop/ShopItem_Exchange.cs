/*
 * Runs a shop item that has a price and, if m_CanFree is set, a free button beside it. OnInit
 * fills the labels, listens for changes of the player's pack and starts a timer of one second; its
 * ticks go through CheckFreeState, which reads the time left and sets both buttons. Subclasses
 * supply that time, whether the item is worth having, and what a free tap does. They must call
 * CheckFreeState after a free one is taken, or the buttons lag until the next tick.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Something for gems. Some of it is free from time to time; until then a countdown runs.</summary>
public abstract class ShopItem_Exchange : ShopItem
{
    [Authored] public bool m_CanFree;
    [Authored] public Button? m_BtnFree;
    [Authored] public Label? m_TxtBtnFree, m_TxtFree;

    int m_FreeTimer = -1, m_LeftSec;
    protected readonly PriceOrAd m_Offer = new();

    /// <summary>Until the next free one. Above 0 it is not free yet.</summary>
    protected abstract int GetFreeLeftTime();

    /// <summary>The player would get something for his gems.</summary>
    protected abstract bool isWorthIt { get; }

    /// <summary>All free ones of today are gone.</summary>
    protected virtual bool isFreeOver => false;

    /// <summary>While the next free one takes its time, it cannot be had for gems.</summary>
    protected virtual bool waitsForFree => false;

    protected virtual string freeText => TDLanguageTable.Get("Upgrade_free");

    public override void OnInit()
    {
        base.OnInit();
        // Stopping here means that no pack handler or timer starts without m_Conf, which
        // CheckPrice relies on.
        if (m_Conf == null)
            return;
        m_TxtDesc?.Text = TDLanguageTable.Get(m_Conf.desc);
        m_TxtPrice?.Text = m_Conf.costType == ItemTypeEnum.Gem ? $"(gem) {m_Conf.costAmount}" : $"{m_Conf.costAmount}";
        m_BtnFree?.Clicked.Add(() => Use(OnClickFree));
        m_Events.Register(EventID.OnPackItemStack, OnPackItemStack);
        if (m_CanFree)
            m_FreeTimer = Timer.S.Post2Really(OnFreeTimerTick, 1, -1);
        CheckFreeState();
    }

    void OnPackItemStack(int key, params object[] args)
    {
        if (PackMgr.ChangedOfPlayer(args) == m_Conf!.costType)
            CheckPrice();
    }

    void CheckPrice() =>
        m_BtnPurchase.IsInteractable = isWorthIt && m_Conf!.costAmount <= PackMgr.S.GetPlayerPackItemCurrent(m_Conf.costType);

    void OnFreeTimerTick(int count)
    {
        // Read before CheckFreeState overwrites m_LeftSec: going from 1 to 0 sends the event once,
        // and staying at 0 sends nothing.
        var hasWaited = m_LeftSec > 0;
        CheckFreeState();
        if (hasWaited && m_LeftSec <= 0)
            EventSystem.S.Send(EventID.OnUpdateShopFree);
    }

    protected void CheckFreeState()
    {
        CheckPrice();
        if (!m_CanFree || m_BtnFree == null)
            return;
        m_LeftSec = GetFreeLeftTime();
        // With 40 seconds left and free ones remaining, isFree is false and waits is true: the
        // free button shows, disabled, only if waitsForFree; otherwise the price button does. Once
        // isFreeOver, both are false and the price button shows.
        var (isFree, waits) = (!isFreeOver && m_LeftSec <= 0, !isFreeOver && m_LeftSec > 0);
        m_BtnFree.Object.SetActive(isFree || waits && waitsForFree);
        m_BtnFree.IsInteractable = isFree && isWorthIt;
        m_BtnPurchase.Object.SetActive(!m_BtnFree.Object.IsSelfActive);
        m_Offer.Show(m_BtnFree.IsInteractable && m_BtnFree.Object.IsSelfActive);
        m_TxtBtnFree?.Text = freeText;
        m_TxtFree?.Object.SetActive(waits);
        m_TxtFree?.Text = TDLanguageTable.GetFormat("Shop_money_countdown", DateFormatHelper.FormatTime(m_LeftSec, showHour: false));
    }

    protected override void OnClickPurchase() => IapRewardMgr.S.GetReward(m_ProductId, free: false);

    protected abstract void OnClickFree();

    protected override void OnClickHint()
    {
        if (m_Conf != null)
            EventSystem.S.Send(EventID.OnClickExchangeItemHint, TDLanguageTable.Get(m_Conf.hint), m_BtnHint!.Transform.Position);
    }

    public override void OnClose()
    {
        base.OnClose();
        Timer.S.Cancel(m_FreeTimer);
        m_FreeTimer = -1;
    }
}
