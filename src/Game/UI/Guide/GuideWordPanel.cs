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

    string m_Key = "";
    float restingHeight, shownHeight;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_TranTalk.Object.SetActive(false);
        restingHeight = shownHeight = m_TranTalk.AnchoredPosition.Y;
    }

    protected override void OnLateFrame()
    {
        if (!hasOpen)
            return;
        // Laid out anew: the window has become wide or tall.
        if (m_TranTalk.AnchoredPosition.Y != shownHeight)
            restingHeight = m_TranTalk.AnchoredPosition.Y;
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
        m_TranTalk.Size =
            new Vector2(Math.Min(m_TxtTalk.PreferredWidth, m_TxtTalk.RectTransform.Width), m_TxtTalk.PreferredHeight) + margin;
    }

    public void HideTalk()
    {
        Tweens.Kill(m_TranTalk);
        m_TranTalk.Object.SetActive(false);
    }
}
