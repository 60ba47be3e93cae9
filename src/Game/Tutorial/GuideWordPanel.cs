using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A short hint that pops up, each sentence on a line of its own. Argument: the text's key.</summary>
public class GuideWordPanel : AbstractPanel
{
    const float PopSeconds = 0.2f, LookSeconds = 0.25f;

    static readonly Vector2 margin = new(120, 84);
    /// <summary>After these a new line begins.</summary>
    static readonly (string Mark, string Instead)[] breaks =
        [("\\n", "\n"), (",", ",\n"), ("! ", "!\n"), (". ", ".\n"), ("，", "，\n"), ("！", "！\n"), ("。", "。\n")];

    [Authored] public RectTransform m_TranTalk = null!;
    [Authored] public Label m_TxtTalk = null!;

    /// <summary>Around the board. It rather rises a little than moves aside, but not up to the player, and some words need room.</summary>
    const float Gap = 20, MostRise = 180, MostRiseInWindow = 240, LeastWidth = 620;

    string m_Key = "";
    float restingHeight, shownHeight, widest;
    /// <summary>Of the board, if it has room enough.</summary>
    float wantedWidth;
    /// <summary>Between what stands at the left and at the right, in canvas units.</summary>
    (float Left, float Right) room;
    /// <summary>The buttons of the window behind the words. They are not looked for in every frame.</summary>
    (AbstractPanel? Window, double Until, List<RectTransform> Buttons) seen;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_TranTalk.Object.SetActive(false);
        restingHeight = shownHeight = m_TranTalk.AnchoredPosition.Y;
        widest = m_TxtTalk.RectTransform.Width;
    }

    protected override void OnLateFrame()
    {
        if (hasOpen)
            TakeRoom();
    }

    /// <summary>The words make way for the hand and for the buttons of the display.</summary>
    void TakeRoom()
    {
        // Laid out anew: the window has become wide or tall.
        if (m_TranTalk.AnchoredPosition.Y != shownHeight)
            restingHeight = m_TranTalk.AnchoredPosition.Y;
        var (rise, next) = (0f, FindRoom(restingHeight));
        if (UIMgr.S.FindPanel(EngineUI.GuideHandPanel) is GuideHandPanel { hasOpen: true, area: var hand }
            && hand.Low.Y < restingHeight + m_TranTalk.Size.Y && hand.High.Y > restingHeight
            && MathF.Abs(MiddleOf(next) - (hand.Low.X + hand.High.X) / 2) < (WidthIn(next) + hand.High.X - hand.Low.X) / 2)
        {
            rise = hand.High.Y + Gap - restingHeight;
            var aside = hand.Low.X + hand.High.X < Interface.Size.X
                ? next with { Left = hand.High.X + Gap } : next with { Right = hand.Low.X - Gap };
            (rise, next) = rise > MostRise && WidthIn(aside) >= MathF.Min(wantedWidth, LeastWidth)
                ? (0, aside) : (rise, FindRoom(restingHeight + rise));
        }
        if (!FrontPanelTrigger.IsInFront(UIID.GamingPanel) && UIMgr.S.FindPanel(FrontPanelTrigger.Front) is { } window)
            rise = FindRise(window, next, rise);
        if (next != room)
            Fit(next);
        shownHeight = restingHeight + rise;
        m_TranTalk.AnchoredPosition = new(MiddleOf(room) - Interface.Size.X / 2, shownHeight);
    }

    /// <summary>How far up the words hide the fewest buttons of a window that may have them everywhere.</summary>
    float FindRise(AbstractPanel window, (float Left, float Right) room, float least)
    {
        var (middle, half) = (MiddleOf(room), WidthIn(room) / 2);
        if (seen.Window != window || Clock.RealNow > seen.Until)
            seen = (window, Clock.RealNow + LookSeconds,
                window.Object.GetAllBelow<Button>().ConvertAll(static button => button.RectTransform));
        var buttons = seen.Buttons
            .ConvertAll(static area => (
                Low: area.ToScreen(area.Rect.Low) / Interface.Scale, High: area.ToScreen(area.Rect.High) / Interface.Scale))
            .FindAll(area => area.Low.X < middle + half && area.High.X > middle - half);
        int CountHidden(float rise) => buttons.Count(area =>
            area.Low.Y < restingHeight + rise + m_TranTalk.Size.Y && area.High.Y > restingHeight + rise);
        return buttons.Select(area => area.High.Y + Gap - restingHeight).Where(rise => rise > least && rise < MostRiseInWindow)
            .Order().Prepend(least).MinBy(CountHidden);
    }

    float WidthIn((float Left, float Right) room) => MathF.Min(wantedWidth, room.Right - room.Left);

    /// <summary>As near to the middle of the window as it can stand.</summary>
    float MiddleOf((float Left, float Right) room)
    {
        var half = WidthIn(room) / 2;
        return MathF.Max(room.Left + half, MathF.Min(Interface.Size.X / 2, room.Right - half));
    }

    (float Left, float Right) FindRoom(float height)
    {
        var (scale, width) = (Interface.Scale, Interface.Size.X);
        var (left, right) = UIMgr.S.FindPanel(UIID.GamingPanel) is GamingPanel { hasOpen: true } display
            ? display.FindMiddle(height * scale, (height + m_TranTalk.Size.Y) * scale) : (0, width * scale);
        return (left / scale + Gap, right / scale - Gap);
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
        wantedWidth = MathF.Min(m_TxtTalk.PreferredWidth, widest) + margin.X;
        Fit((0, Interface.Size.X));
        TakeRoom();
    }

    void Fit((float Left, float Right) next)
    {
        room = next;
        m_TxtTalk.RectTransform.Size =
            m_TxtTalk.RectTransform.Size with { X = MathF.Min(widest, room.Right - room.Left - margin.X) };
        m_TranTalk.Size = new(WidthIn(room), m_TxtTalk.LineCount * m_TxtTalk.ShownSize * m_TxtTalk.LineHeight + margin.Y);
    }

    public void HideTalk()
    {
        Tweens.Kill(m_TranTalk);
        m_TranTalk.Object.SetActive(false);
    }
}
