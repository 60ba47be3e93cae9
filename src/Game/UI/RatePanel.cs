/*
 * Opens with its stars springing up one by one, and closes itself at once if a stored key says
 * that the player agreed before.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Asks whether the player likes the game, until he has said yes once.</summary>
public class RatePanel : FeaturePanel
{
    const string m_SaveKey = "first_show_rate";
    const float StarSeconds = 0.2f, StarGap = 0.06f;

    [Authored] public Button m_BtnOK = null!, m_BtnCancel = null!;
    /// <summary>From left to right.</summary>
    [Authored] public Transform[] m_TrsStars = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnCancel.Clicked.Add(Leave);
        m_BtnOK.Clicked.Add(OnClickGo);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        // Checked before the base method, so that a closing panel skips the rest of its opening.
        if (Preferences.Has(m_SaveKey))
        {
            UIMgr.S.ClosePanel(this);
            return;
        }
        base.OnPanelOpen(args);
        // The first star starts after 0.06 s, the second after 0.12 s, on real time.
        for (var i = 0; i < m_TrsStars.Length; i++)
            m_TrsStars[i].SpringUp(StarSeconds, (i + 1) * StarGap).OnClock(TweenClock.Real);
    }

    void OnClickGo()
    {
        // Only this button stores the key; after a cancel the question can come again.
        Preferences.Set(m_SaveKey, 1);
        HideSelfWithAnim();
        FloatMessage.S.ShowMsg(TDLanguageTable.Get("Text_RateThanks"));
        RateMgr.S.RequestReview();
    }
}
