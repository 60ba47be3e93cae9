/*
 * Shows the count in bonusData.gemProvideCount on opening and again at each OnGemProvideStartTick,
 * while payment is left to BonusMgr, called from the ad's callback before the panel hides.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The gems that wait in the workshop. An ad brings them.</summary>
[CoversWorld]
public class GemProvidePanel : AdOfferPanel
{
    [Authored] public Button m_BtnAd = null!;
    [Authored] public Label m_TxtDesc = null!, m_TxtReward = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnAd.Clicked.Add(OnClickAd);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnGemProvideStartTick, OnGemMade);
        OnGemProvideUpdate();
    }

    void OnGemMade(int key, params object[] args)
    {
        OnGemProvideUpdate();
        m_TxtReward.Transform.Pulse();
    }

    void OnGemProvideUpdate()
    {
        var waiting = PlayerInfoMgr.data.bonusData.gemProvideCount;
        m_TxtReward.Text = $"x{waiting}";
        // With 0 waiting the ad cannot be started, as TakeBonusGemProvided returns without paying
        // unless its amount is above 0.
        m_BtnAd.IsInteractable = waiting > 0;
    }

    void OnClickAd() => PlayAd("TakeGemProvided", () =>
    {
        BonusMgr.S.TakeBonusGemProvided();
        HideSelfWithAnim();
    });
}
