using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>What comes instead of an ad: a short rest. Who leaves it early gets no reward.</summary>
public class AdCard : AbstractPanel
{
    const float RewardSeconds = 15, PauseSeconds = 3;
    const int KindWords = 8;

    /// <summary>All of the card: a touch counts as a click on the ad.</summary>
    [Authored] public Button m_BtnCard = null!;
    [Authored] public Button m_BtnLeave = null!, m_BtnTake = null!;
    [Authored] public Label m_TxtWords = null!, m_TxtWait = null!;
    [Authored] public Image m_ImgFill = null!, m_ImgKind = null!;

    Action<bool, bool>? ended;
    bool isRewarded, isClicked;
    float seconds, left;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnCard.Clicked.Add(() => isClicked = true);
        m_BtnLeave.Clicked.Add(CloseSelfPanel);
        m_BtnTake.Clicked.Add(CloseSelfPanel);
    }

    protected internal override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EngineEventID.OnApplicationQuit, OnGameEnds);
    }

    /// <summary>Takes whether there is a reward, and a call that is told at the end whether it was earned, and whether the ad was clicked.</summary>
    protected internal override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        (isRewarded, ended, isClicked) = (args.Get<bool>(0), args.Get<Action<bool, bool>>(1), false);
        seconds = left = isRewarded ? RewardSeconds : PauseSeconds;
        m_TxtWords.Text = TDLanguageTable.Get($"Text_AdCard{RandomHelper.Range(1, KindWords + 1)}");
        m_TxtWait.Object.SetActive(isRewarded);
        if (!isRewarded)
        {
            FindSpriteAsync("clock", picture => m_ImgKind.Picture = picture);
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
    }

    void Show()
    {
        var isOver = left <= 0;
        m_TxtWait.Text = isOver ? TDLanguageTable.Get("Text_AdCardReady") : TDLanguageTable.GetFormat("Text_AdCardWait", $"{MathF.Ceiling(left)}s");
        m_BtnLeave.Object.SetActive(!isOver);
        m_BtnTake.Object.SetActive(isOver);
    }

    protected internal override void OnClose()
    {
        base.OnClose();
        End();
    }

    /// <summary>Who has sat it out gets his reward, also without the last tap.</summary>
    void OnGameEnds(int key, params object[] args)
    {
        if (isRewarded && left <= 0)
            End();
    }

    void End()
    {
        var end = ended;
        ended = null;
        // One between two tasks asks for nothing but to be seen.
        end?.Invoke(!isRewarded || left <= 0, isClicked);
    }

    protected internal override int OnBackKeyDown()
    {
        CloseSelfPanel();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
