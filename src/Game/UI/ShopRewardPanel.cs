/*
 * Shows one pooled card for each pair of icon and amount in the arguments. Opening first returns
 * the cards of the last showing to the pool, then takes and animates new ones; closing returns
 * them too. m_Items holds the cards that are out, and its count sets the delay of the next one.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Shows what the player has just got; it was paid before. Arguments: the name of an icon and the amount, for one thing after
/// the other, or all of that in one array.
/// </summary>
[CoversWorld]
public class ShopRewardPanel : FeaturePanel
{
    const float FirstCard = 0.15f, CardGap = 0.12f, PopSeconds = 0.2f, HopHeight = 70, HopSeconds = 0.35f;

    [Authored] public ShopRewardItem m_ItemBase = null!;
    [Authored] public Transform m_TrsGift = null!;

    readonly List<ShopRewardItem> m_Items = [];

    protected override void OnUIInit()
    {
        base.OnUIInit();
        PoolingMgr.S.AddPoolingUI(nameof(ShopRewardItem), m_ItemBase.Object);
        m_ItemBase.Object.SetActive(false);
    }

    protected override void ReportOpening() { }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        Clean();
        // A lone array is unpacked, so an icon and an amount give the same card whether passed
        // singly or packed.
        var things = args is [object[] packed] ? packed : args;
        // An icon without an amount at the end is skipped: five entries give two cards.
        for (var i = 0; i + 1 < things.Length; i += 2)
            Add(things.Text(i), "+" + things.Text(i + 1));
        // Starts after 0.15 + 0.2 = 0.35 s, when the first card has finished growing.
        m_TrsGift.Hop(HopHeight, HopSeconds).Delayed(FirstCard + PopSeconds).OnClock(TweenClock.Real);
        if (things.Length > 0)
            AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PURCHASE);
    }

    void Add(string icon, string count)
    {
        if (PoolingMgr.S.GetUIPoolItem<ShopRewardItem>(nameof(ShopRewardItem)) is not { } card)
            return;
        card.Transform.SetParent(m_ItemBase.Transform.Parent, keepPlace: false);
        card.SetInfo(this, icon, count);
        card.Transform.LocalScale = default;
        // Cards follow each other at 0.15, 0.27 and 0.39 s; the card must join m_Items only after
        // this, or the first would start late.
        card.Transform.ScaleTo(1, PopSeconds).Delayed(FirstCard + m_Items.Count * CardGap).Eased(Ease.OutBack).OnClock(TweenClock.Real);
        m_Items.Add(card);
    }

    protected override void OnClose()
    {
        base.OnClose();
        Clean();
    }

    void Clean()
    {
        // Emptying the list afterwards keeps a card from being returned twice, on closing and
        // again on the next opening.
        foreach (var card in m_Items)
            PoolingMgr.S.RecycleUIObj(card.Object);
        m_Items.Clear();
    }
}
