/*
 * Asks for a rating until OK has been pressed once: that press stores a preference key, and a
 * later opening that finds the key closes the panel at once. Closing or cancelling stores nothing,
 * so the question can come again.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Asks whether the player likes the game, until he has said yes once.</summary>
public class RatePanel : FeaturePanel
{
    const string m_SaveKey = "first_show_rate";

    [Authored] public Button m_BtnClose = null!, m_BtnOK = null!, m_BtnCancel = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnClose.Clicked.Add(OnClickNo);
        m_BtnCancel.Clicked.Add(OnClickNo);
        m_BtnOK.Clicked.Add(OnClickGo);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        // Only the presence of the key counts here, not its value.
        if (Preferences.Has(m_SaveKey))
            UIMgr.S.ClosePanel(this);
        else
            base.OnPanelOpen(args);
    }

    void OnClickNo() => HideSelfWithAnim();

    void OnClickGo()
    {
        Preferences.Set(m_SaveKey, 1);
        HideSelfWithAnim();
        FloatMessage.S.ShowMsg(TDLanguageTable.Get("Text_RateThanks"));
        RateMgr.S.RequestReview();
    }
}
