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
        m_BtnClose!.Clicked.Remove(Leave);
        m_BtnClose.Clicked.Add(OnClickClose);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args.Length == 0)
            return;
        if (GetEarnings(args.Int(0)) is > 0 and var earned)
            Offer(Rewards.Owe(earned, currency, isReviewed));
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
        if (m_Value is not (> 0 and var amount))
            return;
        Pay(rate, rate > 1 ? "offline_ad" : "offline");
        if (FarmMgr.S.TrsPlayer is { } player)
            WorldNormalUIPanel.S.ShowPropReward(player.Position, m_Type, amount * rate);
        Celebrate();
        HideSelfWithAnim();
    }

    protected virtual void Celebrate() { }
}
