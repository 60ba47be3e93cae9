using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// The veil that all dialogs share: it lies right below the highest one that asked for it. It fades in with the first and out
/// with the last, so it does not flicker when one dialog follows another.
/// </summary>
public class MaskPanel : AbstractPanel
{
    const float FadeSeconds = 0.15f;

    /// <summary>Hardly seen, but it takes the touches from its first moment.</summary>
    const float Faint = 0.01f;

    CanvasGroup veil = null!;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        veil = Object.GetOrAdd<CanvasGroup>();
    }

    protected internal override void OnOpen()
    {
        base.OnOpen();
        veil.Alpha = Faint;
    }

    protected override void OnLateFrame()
    {
        if (!hasOpen)
            return;
        var step = Clock.UnscaledDelta / FadeSeconds;
        veil.Alpha = Math.Clamp(veil.Alpha + (UIMgr.S.FindPanelInfoByPanelID(panelID)?.isNeeded == true ? step : -step), Faint, 1);
    }
}
