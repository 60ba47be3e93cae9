using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A window or a page that the player opens and leaves again, also by the back key.</summary>
public abstract class FeaturePanel : DialogPanel
{
    /// <summary>Else it lies on the veil that all share.</summary>
    protected virtual bool hasOwnVeil => false;

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (!hasOwnVeil)
            OpenDependPanel(EngineUI.MaskPanel, -1);
        ReportOpening();
    }

    protected virtual void ReportOpening() => DataAnalysisMgr.S.PushOpenPanel(uiName, ZOVA.ThinkingData);

    protected override int OnBackKeyDown()
    {
        HideSelfWithAnim();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }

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
