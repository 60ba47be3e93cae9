using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The first thing one sees. Its bar follows the loading of the first world.</summary>
public class LogoPanel : AbstractPanel
{
    const float LastSeconds = 1, FadeSeconds = 0.25f;

    static float m_LogoProgress;
    static bool m_ProgressDirty;

    [Authored] public Image m_ImgFill = null!;
    [Authored] public Label m_TxtLoadInfo = null!;

    LoadPhase m_LoadPhase;

    /// <summary>The start of the game was the first one.</summary>
    int Step => m_LoadPhase - LoadPhase.Land + 1;

    static LogoPanel() => Statics.OnReset(() => (m_LogoProgress, m_ProgressDirty) = (0, false));

    /// <summary>Of the present phase, from 0 to 1.</summary>
    public static void UpdateProgress(float progress) => (m_LogoProgress, m_ProgressDirty) = (progress, true);

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnHideLogoPanel, OnHideLogoPanel);
        RegisterEvent(EventID.OnLoadPhaseUpdated, OnLoadPhaseUpdated);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args is [Action listener, ..])
            listener();
        m_ImgFill.FillAmount = 0;
        FillTo(0.2f);
    }

    void FillTo(float share)
    {
        Tweens.Kill(m_ImgFill);
        Tweens.Value(m_ImgFill, image => image.FillAmount, (image, fill) => image.FillAmount = fill, share, 1);
    }

    protected override void OnFrame()
    {
        if (m_ProgressDirty)
            ShowProgress();
    }

    void ShowProgress()
    {
        m_ProgressDirty = false;
        Tweens.Kill(m_ImgFill);
        // Above 1 it is a percentage.
        var progress = m_LogoProgress <= 1 ? m_LogoProgress : m_LogoProgress / 100;
        m_ImgFill.FillAmount = (progress + Step) * 0.2f;
    }

    void OnLoadPhaseUpdated(int key, params object[] args)
    {
        m_LoadPhase = args.Enum<LoadPhase>(0);
        if (m_LoadPhase is >= LoadPhase.Land and <= LoadPhase.Managers)
            m_TxtLoadInfo.Text = TDLanguageTable.Get("Text_Loading") + new string('.', 2 * Step);
    }

    /// <summary>It may end the game, but not close a window that the player has not seen yet.</summary>
    protected override int OnBackKeyDown() => BackKeyCodeResult.BLOCK;

    void OnHideLogoPanel(int key, params object[] args)
    {
        FillTo(1);
        Object.GetOrAdd<CanvasGroup>().FadeTo(0, FadeSeconds).Delayed(LastSeconds - FadeSeconds).OnClock(TweenClock.Real);
        this.CallWithDelay(CloseSelfPanel, LastSeconds);
    }
}
