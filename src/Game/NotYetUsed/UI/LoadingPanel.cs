/*
 * Opening grows the mask to full size and starts the jumping letters, which a repeating timer
 * renews. When OnSceneLoaded comes, the mask shrinks to nothing, then the panel hides, closes
 * itself and sends OnEndLoading. OnClose ends the letters' tweens and the timer.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Covers the window with rings of wood until a scene tells that it is there. Meanwhile the letters jump one after the other.
/// </summary>
public class LoadingPanel : AbstractAnimPanel
{
    const float LetterGap = 0.1f, Pause = 0.3f, JumpSeconds = 0.4f, MaskSeconds = 0.5f;

    /// <summary>Holds a text for each letter.</summary>
    [Authored] public Transform m_TrsRootTexts = null!;
    [Authored] public Transform m_TrsMask = null!;

    List<Label> m_LoadingTexts = [];
    int m_TimerId = -1;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_LoadingTexts = m_TrsRootTexts.Object.GetAllBelow<Label>();
        m_TrsMask.LocalScale = default;
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        // Clears earlier registrations, so opening again does not leave two handlers.
        UnRegisterAllEvent();
        RegisterEvent(EventID.OnSceneLoaded, OnSceneLoaded);
        StopJumping();
        Jump();
        // A round ends as the next begins: with seven letters the last starts at 0.6 s and lands
        // at 1.0 s, and the period is 7 * 0.1 + 0.3 = 1.0 s.
        m_TimerId = Timer.S.Post2Scale(_ => Jump(), m_LoadingTexts.Count * LetterGap + Pause, -1);
        ScaleMask(1);
    }

    Tween ScaleMask(float size)
    {
        Tweens.Kill(m_TrsMask);
        return m_TrsMask.ScaleTo(size, MaskSeconds);
    }

    void Jump()
    {
        for (var i = 0; i < m_LoadingTexts.Count; i++)
        {
            var letter = m_LoadingTexts[i].Transform;
            // Completing the old jump first puts the letter back on its resting place; read in
            // mid-air, Position would become the new landing point and the letter would drift.
            Tweens.Kill(letter, complete: true);
            letter.JumpTo(letter.Position, RandomHelper.Range(0.25f, 0.4f), JumpSeconds).Delayed(i * LetterGap);
        }
    }

    void StopJumping()
    {
        foreach (var letter in m_LoadingTexts)
            Tweens.Kill(letter.Transform, complete: true);
        Timer.S.Cancel(m_TimerId);
        m_TimerId = -1;
    }

    void OnSceneLoaded(int key, params object[] args) => ScaleMask(0).OnComplete(HideSelfWithAnim);

    protected override void OnPanelShowBegin()
    {
        base.OnPanelShowBegin();
        EventSystem.S.Send(EventID.OnStartLoading);
    }

    protected override void OnPanelHideComplete()
    {
        base.OnPanelHideComplete();
        CloseSelfPanel();
        EventSystem.S.Send(EventID.OnEndLoading);
    }

    protected override void OnClose()
    {
        base.OnClose();
        StopJumping();
    }
}
