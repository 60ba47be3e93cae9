using System.Collections;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A chest opens and throws out what the player has just got; it was paid before. A first tap brings all cards to their places,
/// the next one closes.
/// </summary>
public abstract class ChestRewardPanel : FeaturePanel
{
    const float FlySeconds = 0.2f;

    [Authored] public PuppetGraphic m_AnimBox = null!;

    /// <summary>Where the cards come from.</summary>
    [Authored] public RectTransform m_TrsBox = null!;

    [Authored] public ShopRewardItem m_MoneyItemBase = null!;

    readonly List<ShopRewardItem> m_Items = [];
    Routine? m_Show;

    /// <summary>Every card has arrived.</summary>
    bool m_Complete;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_MoneyItemBase.Object.SetActive(false);
    }

    protected override void ReportOpening() { }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        Clean();
        (m_BtnClose!.IsInteractable, m_Complete) = (false, false);
        m_Show = StartRoutine(Show(args));
    }

    protected abstract IEnumerator Show(object[] args);

    /// <summary>The chest leaps open.</summary>
    protected void OpenChest(string opening, string full) => m_AnimBox.PlayUIAnim(opening, false, () => m_AnimBox.PlayUIAnim(full, true));

    /// <summary>A copy of the template that is known by that name. It lies beside the template.</summary>
    protected T TakeCard<T>(string name, T template) where T : ShopRewardItem
    {
        var card = PoolingMgr.S.GetUIPoolItem<T>(name)!;
        card.Transform.SetParent(template.Transform.Parent, keepPlace: false);
        m_Items.Add(card);
        return card;
    }

    /// <summary>Out of the chest.</summary>
    protected void Fly(ShopRewardItem card, Vector3 place, float size, float delay)
    {
        (card.Transform.LocalScale, card.Transform.Position) = (default, MiddleOf(m_TrsBox));
        card.Transform.ScaleTo(size, FlySeconds).Delayed(delay).Eased(Ease.OutBack);
        card.Transform.MoveTo(place, FlySeconds).Delayed(delay).Eased(Ease.OutQuad).OnComplete(() => m_Complete = card == m_Items[^1]);
    }

    protected static ShopMgrRewardPos[] PlacesBelow(Transform root) =>
        [.. root.Object.GetAllBelow<ShopMgrRewardPos>(includeInactive: true)];

    internal static Vector3 MiddleOf(RectTransform area) => area.ToWorld(new(area.Rect.Middle, 0));

    protected override bool canLeave => base.canLeave && m_BtnClose!.IsInteractable;

    protected override void GoBack()
    {
        if (m_Complete || m_Items.Count == 0)
        {
            HideSelfWithAnim();
            return;
        }
        m_Items.ForEach(static card => card.DoClean());
        m_Complete = true;
    }

    protected override void OnPanelHideComplete()
    {
        base.OnPanelHideComplete();
        EventSystem.S.Send(EventID.OnShopRewardOver);
    }

    void Clean()
    {
        m_Show?.Stop();
        foreach (var card in m_Items)
        {
            // It may still be flying, and arrive in this very frame.
            card.DoClean();
            PoolingMgr.S.RecycleUIObj(card.Object);
        }
        m_Items.Clear();
    }
}

/// <summary>Where a card from a chest flies to.</summary>
public class ShopMgrRewardPos : SceneComponent;
