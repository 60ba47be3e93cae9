using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>What comes instead of an ad: a short rest. Who leaves it early gets no reward.</summary>
public class AdCard : AbstractPanel
{
    const float RewardSeconds = 15, PauseSeconds = 3;
    const int KindWords = 8;

    /// <summary>Who leaves so shortly before the reward only wanted to take it, and tapped too early.</summary>
    const float EarlySeconds = 1.5f;

    /// <summary>All of the card: a touch counts as a click on the ad.</summary>
    [Authored] public Button m_BtnCard = null!;
    [Authored] public Button m_BtnLeave = null!, m_BtnTake = null!;
    [Authored] public Label m_TxtWords = null!, m_TxtWait = null!, m_TxtNote = null!;
    [Authored] public Image m_ImgFill = null!, m_ImgKind = null!;

    /// <summary>What happens to the ad. It ends with one of the last two.</summary>
    public enum News { Clicked, Earned, Left, Taken }

    Action<News>? told;
    bool isRewarded;
    float seconds, left;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnCard.Clicked.Add(() => told?.Invoke(News.Clicked));
        m_BtnLeave.Clicked.Add(() =>
        {
            if (!isRewarded || left > EarlySeconds)
                CloseSelfPanel();
        });
        m_BtnTake.Clicked.Add(CloseSelfPanel);
    }

    /// <summary>Takes whether there is a reward to earn, and a call that is told the news.</summary>
    protected internal override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        (isRewarded, told) = (args.Get<bool>(0), args.Get<Action<News>>(1));
        seconds = left = isRewarded ? RewardSeconds : PauseSeconds;
        m_TxtWords.Text = TDLanguageTable.Get($"Text_AdCard{RandomHelper.Range(1, KindWords + 1)}");
        m_TxtWait.Object.SetActive(isRewarded);
        if (!isRewarded)
        {
            FindSpriteAsync("clock", picture => m_ImgKind.Picture = picture);
            m_TxtNote.Text = TDLanguageTable.Get("Text_AdCardBreak");
            foreach (var button in (Button[])[m_BtnLeave, m_BtnTake])
                button.Object.GetBelow<Label>(includeInactive: true)?.Text = TDLanguageTable.Get("Button_Close");
        }
        Show();
    }

    protected override void OnFrame()
    {
        if (!hasOpen || left <= 0)
            return;
        var before = MathF.Ceiling(left);
        left -= Clock.UnscaledDelta;
        m_ImgFill.FillAmount = 1 - left / seconds;
        if (MathF.Ceiling(left) != before)
            Show();
        // At once: who has sat it out gets his reward, also without the last tap.
        if (left <= 0 && isRewarded)
            told?.Invoke(News.Earned);
    }

    void Show()
    {
        var isOver = left <= 0;
        m_TxtWait.Text = isOver ? TDLanguageTable.Get("Text_AdCardReady")
            : TDLanguageTable.GetFormat("Text_AdCardWait", Units.Seconds(MathF.Ceiling(left)));
        m_BtnLeave.Object.SetActive(!isOver);
        m_BtnTake.Object.SetActive(isOver);
    }

    protected internal override void OnClose()
    {
        base.OnClose();
        var end = told;
        told = null;
        end?.Invoke(left > 0 ? News.Left : News.Taken);
    }

    protected internal override int OnBackKeyDown()
    {
        CloseSelfPanel();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
