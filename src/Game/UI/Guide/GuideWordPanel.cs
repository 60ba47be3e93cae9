using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A short hint that pops up, each sentence on a line of its own. Argument: the text's key.</summary>
public class GuideWordPanel : AbstractPanel
{
    const float PopSeconds = 0.2f;

    static readonly Vector2 margin = new(120, 84);
    /// <summary>After these a new line begins.</summary>
    static readonly (string Mark, string Instead)[] breaks =
        [("\\n", "\n"), (",", ",\n"), ("! ", "!\n"), (". ", ".\n"), ("，", "，\n"), ("！", "！\n"), ("。", "。\n")];

    [Authored] public RectTransform m_TranTalk = null!;
    [Authored] public Label m_TxtTalk = null!;

    /// <summary>Around the tip of the hand, in canvas units: how far it reaches aside, and along itself.</summary>
    const float HandWidth = 150, HandLength = 290, RingSize = 90;
    /// <summary>Between the ring and the board: the buttons beside the one that is meant stay free.</summary>
    const float Distance = 120;

    /// <summary>So far the buttons of the heads-up display reach from both edges of the window, in canvas units.</summary>
    const float Edge = 195;

    string m_Key = "";
    float restingHeight, shownHeight, widest;
    /// <summary>The canvas on which it was written.</summary>
    Vector2 canvas;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_TranTalk.Object.SetActive(false);
        restingHeight = shownHeight = m_TranTalk.AnchoredPosition.Y;
        widest = m_TxtTalk.RectTransform.Width;
    }

    protected override void OnLateFrame()
    {
        if (!hasOpen)
            return;
        // Laid out anew: the window has become wide or tall.
        if (m_TranTalk.AnchoredPosition.Y != shownHeight)
            restingHeight = m_TranTalk.AnchoredPosition.Y;
        if (canvas != Interface.Size)
            Write();
        shownHeight = restingHeight + FindRise();
        m_TranTalk.AnchoredPosition = m_TranTalk.AnchoredPosition with { Y = shownHeight };
    }

    /// <summary>The hand must not lie on the words: they make way upwards.</summary>
    float FindRise()
    {
        if (UIMgr.S.FindPanel(EngineUI.GuideHandPanel) is not GuideHandPanel { hasOpen: true } hand || m_TranTalk.Parent is not { } parent)
            return 0;
        var tip = parent.ToLocal(hand.GetHandPos()) - parent.ToLocal(m_TranTalk.Position);
        tip.Y += m_TranTalk.AnchoredPosition.Y - restingHeight;
        var isTurned = hand.m_HandImage.LocalScale.Y < 0;
        var (low, high) = (tip.Y - (isTurned ? RingSize : HandLength), tip.Y + (isTurned ? HandLength : RingSize));
        // It stands on its place: that is where its height begins.
        var board = m_TranTalk.Size;
        return MathF.Abs(tip.X) > board.X / 2 + HandWidth || low > board.Y ? 0 : MathF.Max(0, high + Distance);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EngineEventID.OnLanguageTableSwitchFinish, OnLanguageTableSwitchFinish);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args is [string key, ..])
            ShowTalk(key);
    }

    protected override void OnClose()
    {
        HideTalk();
        base.OnClose();
    }

    void OnLanguageTableSwitchFinish(int key, params object[] args) => Write();

    public void ShowTalk(string key)
    {
        m_Key = key;
        Write();
        Tweens.Kill(m_TranTalk);
        m_TranTalk.LocalScale = default;
        m_TranTalk.Object.SetActive(true);
        m_TranTalk.ScaleTo(1, PopSeconds).Eased(Ease.OutBack);
    }

    void Write()
    {
        var text = m_Key == "" ? "" : TDLanguageTable.Get(m_Key);
        foreach (var (mark, instead) in breaks)
            text = text.Replace(mark, instead);
        m_TxtTalk.Text = text.Replace("\n ", "\n").TrimEnd();
        canvas = Interface.Size;
        Fit(widest);
        if (HasButtonsBeside())
            Fit(Math.Min(widest, canvas.X - 2 * Edge - margin.X));
    }

    void Fit(float width)
    {
        m_TxtTalk.RectTransform.Size = m_TxtTalk.RectTransform.Size with { X = width };
        var height = m_TxtTalk.LineCount * m_TxtTalk.ShownSize * m_TxtTalk.LineHeight;
        m_TranTalk.Size = new Vector2(Math.Min(m_TxtTalk.PreferredWidth, width), height) + margin;
    }

    /// <summary>They reach down to the board, at one of the edges at least.</summary>
    bool HasButtonsBeside()
    {
        var (low, high, scale) = (restingHeight, restingHeight + m_TranTalk.Size.Y, Interface.Scale);
        return UIMgr.S.FindPanel(UIID.GamingPanel) is GamingPanel { hasOpen: true } display
            && (display.HasButtonIn(new Vector2(0, low) * scale, new Vector2(Edge, high) * scale)
                || display.HasButtonIn(new Vector2(canvas.X - Edge, low) * scale, new Vector2(canvas.X, high) * scale));
    }

    public void HideTalk()
    {
        Tweens.Kill(m_TranTalk);
        m_TranTalk.Object.SetActive(false);
    }
}
