/*
 * Offers what was earned during an absence, once or doubled by an ad. OnPanelOpen turns the
 * minutes into an amount through GetEarnings, which each subclass supplies, and registers it with
 * Offer; m_Value then decides whether there is anything to show. GoBack and the ad both end in
 * GetReward, which pays, shows the reward and hides, while the cross empties the offer first.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What was earned while the player was away. Argument: the minutes. Only the cross leaves it behind.</summary>
public abstract class AbsencePanel(ItemTypeEnum currency, bool isReviewed = false) : EarningsPanel
{
    [Authored] public Label m_TxtDesc = null!, m_TxtReward = null!;
    [Authored] public Button m_BtnBoost = null!, m_BtnCancel = null!;

    protected abstract long GetEarnings(int minutes);

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBoost.Clicked.Add(OnClickBoost);
        m_BtnCancel.Clicked.Add(Leave);
        // The cross must not share the way of the cancel button, which leads to the single
        // payment.
        m_BtnClose!.Clicked.Remove(Leave);
        m_BtnClose.Clicked.Add(OnClickClose);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args.Length == 0)
            return;
        FarmMgr.S.EndAbsence();
        if (GetEarnings(args.Int(0)) is > 0 and var earned)
            Offer(Rewards.Owe(earned, currency, isReviewed));
        // With nothing to offer the panel closes at once, before any text is set.
        if (m_Value <= 0)
            UIMgr.S.ClosePanel(this);
        else
            m_TxtReward.Text = "+" + LongToShortHelper.Long2ShortStr(m_Value);
    }

    protected override void GoBack() => GetReward(1);

    void OnClickBoost() => PlayAd("OfflineDouble", () => GetReward(2));

    void OnClickClose()
    {
        Empty();
        HideSelfWithAnim();
    }

    void GetReward(int rate)
    {
        // The amount is taken before Pay, so the display below doesn't depend on what Pay leaves
        // in m_Value.
        if (m_Value is not (> 0 and var amount))
            return;
        Pay(rate, rate > 1 ? "offline_ad" : "offline");
        // Without a player only the flying reward is skipped; the payment is already made.
        if (FarmMgr.S.TrsPlayer is { } player)
            WorldNormalUIPanel.S.ShowPropReward(player.Position, m_Type, amount * rate);
        Celebrate();
        HideSelfWithAnim();
    }

    protected virtual void Celebrate() { }
}

/// <summary>The shops of the furniture town have earned crystals, and the town a better name.</summary>
[CoversWorld]
public class FurnitureOfflinePanel() : AbsencePanel(ItemTypeEnum.Crystal, isReviewed: true)
{
    protected override long GetEarnings(int minutes) => BonusMgr.S.GetFurnitureBonus(minutes);
}

/// <summary>The crew of the sawmill has earned coins.</summary>
[CoversWorld]
public class OfflinePanel() : AbsencePanel(ItemTypeEnum.Coin)
{
    /// <summary>One from each world.</summary>
    [Authored] public List<SceneObject> m_ObjPhoto = [];

    protected override void OnPanelOpen(params object[] args)
    {
        var world = WorldInfoMgr.data.mapData.GetLastNormalMapIndex();
        for (var map = 0; map < m_ObjPhoto.Count; map++)
            m_ObjPhoto[map].SetActive(map == world);
        // Comes after the photos, since the base may close the panel straight away.
        base.OnPanelOpen(args);
    }

    /// <summary>
    /// With a best price of 30, 60 minutes bring 30 * 60 / 6 = 300 coins.
    /// </summary>
    protected override long GetEarnings(int minutes) => BonusMgr.S.GetTimeBonus(minutes);

    protected override void Celebrate() => WorldTopUIPanel.S.FlyCoins(m_TxtReward.Transform.Position);

    /// <summary>The daily gift comes after the welcome.</summary>
    protected override void OnClose()
    {
        base.OnClose();
        WorldTopUIPanel.S.WhenLanded(static () => EventSystem.S.Send(EventID.CheckSignable));
    }
}
