using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A window or a page that the player opens and leaves again: by its cross, a button or the back key.</summary>
public abstract class FeaturePanel : DialogPanel
{
    /// <summary>The cross and a second way out: a plain button, or the room around the window. A layout may lack either.</summary>
    [Authored] public Button? m_BtnClose, m_BtnBack;

    /// <summary>It lies on the veil that all share.</summary>
    protected virtual bool hasVeil => true;

    /// <summary>Not twice, and not while the player has to wait for something.</summary>
    protected virtual bool canLeave => !isLeaving;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnClose?.Clicked.Add(Leave);
        m_BtnBack?.Clicked.Add(Leave);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (hasVeil)
            OpenDependPanel(EngineUI.MaskPanel, -1);
        ReportOpening();
    }

    protected virtual void ReportOpening() => DataAnalysisMgr.S.PushOpenPanel(uiName, ZOVA.ThinkingData);

    protected override int OnBackKeyDown()
    {
        Leave();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }

    protected void Leave()
    {
        if (canLeave)
            GoBack();
    }

    /// <summary>Whatever the player has left it by.</summary>
    protected virtual void GoBack() => HideSelfWithAnim();

    /// <summary>Reports the first opening since the game was installed.</summary>
    /// <param name="key">The preference that remembers it.</param>
    protected static void ReportFirst(string key, string report, string fault, params ReadOnlySpan<(string Key, object? Value)> parameters)
    {
        if (Preferences.Has(key))
            return;
        Preferences.Set(key, 1);
        GameReports.Send(report, fault, parameters);
    }
}
