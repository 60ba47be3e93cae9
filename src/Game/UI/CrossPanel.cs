using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The curtain between two scenes. It closes, lets its opener build what comes next, and opens again when that scene tells
/// that it is there. Arguments: what to do behind it and, if wanted, what to do when it opens.
/// </summary>
public class CrossPanel : AbstractAnimPanel
{
    const float m_Duration = 0.2f, MostPatience = 1;

    [Authored] public Transform m_TrsTop = null!, m_TrsBot = null!,
        m_TrsLeft = null!, m_TrsLeft2 = null!, m_TrsRight = null!, m_TrsRight2 = null!;

    /// <summary>Each piece with its place beside the screen and its way over it.</summary>
    (Transform Piece, Vector3 Start, Vector3 Way)[] m_Pieces = [];
    Action? m_OpenComplete, m_CloseComplete;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_Pieces = [.. new[] { (m_TrsTop, new Vector2(0, -450)), (m_TrsBot, new(0, 450)), (m_TrsLeft, new(-600, 0)),
            (m_TrsLeft2, new(-600, 0)), (m_TrsRight, new(600, 0)), (m_TrsRight2, new(600, 0)) }
            .Select(piece => (piece.Item1, piece.Item1.LocalPosition, new Vector3(piece.Item2, 0)))];
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnSceneLoaded, OnSceneLoaded);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_OpenComplete = args.ElementAtOrDefault(0) as Action;
        m_CloseComplete = args.ElementAtOrDefault(1) as Action;
        // Also when it was just opening for somebody else.
        Slide(1).OnComplete(() => OpenNext(Clock.RealNow + MostPatience));
    }

    /// <summary>Logs that were not seen for a while are painted anew. Till then, one would look through them into an empty place.</summary>
    void OpenNext(double latest)
    {
        if (Interface.LacksPictures == true && Clock.RealNow < latest)
            Tweens.Call(0, () => OpenNext(latest)).For(m_TrsTop);
        else
            m_OpenComplete?.Invoke();
    }

    /// <param name="share">1 closes the curtain, 0 opens it.</param>
    Tween Slide(float share)
    {
        Tween last = null!;
        foreach (var (piece, start, way) in m_Pieces)
        {
            Tweens.Kill(piece);
            last = piece.MoveLocallyTo(start + way * share, m_Duration);
        }
        return last;
    }

    void OnSceneLoaded(int key, params object[] args)
    {
        HideSelfWithAnim();
        m_CloseComplete?.Invoke();
        Slide(0);
    }

    /// <summary>A journey cannot be called off, and what lies behind the curtain is not seen.</summary>
    protected override int OnBackKeyDown() => BackKeyCodeResult.PROCESS_AND_BLOCK;

    protected override void OnPanelHideComplete()
    {
        base.OnPanelHideComplete();
        CloseSelfPanel();
    }

    protected override void OnClose()
    {
        base.OnClose();
        foreach (var (piece, start, _) in m_Pieces)
        {
            Tweens.Kill(piece);
            piece.LocalPosition = start;
        }
        m_OpenComplete = m_CloseComplete = null;
    }
}
