/*
 * Displays the boost time and sells more of it for an ad. The time itself is counted down by
 * BonusMgr's beat; the timer here only redraws it each second. It is started in OnPanelOpen and
 * cancelled in OnClose.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The time for which everything still runs faster, and more of it for an ad.</summary>
[CoversWorld]
public class QuickenPanel : AdOfferPanel
{
    /// <summary>
    /// The seconds at which the bar is full: 150 left give a fill of 0.25.
    /// </summary>
    const float FullBar = 600;

    [Authored] public Label m_TxtDesc = null!, m_TxtTime = null!, m_TxtHintCount = null!, m_TxtBoost = null!;
    [Authored] public Image m_ImgFill = null!;
    [Authored] public Button m_BtnBoost = null!, m_BtnCancel = null!;

    int m_Timer = -1;

    static BoostData Boost => WorldInfoMgr.data.boostData;

    protected override void ReportOpening() { }

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBoost.Clicked.Add(OnClickBoost);
        m_BtnCancel.Clicked.Add(Leave);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        // If the panel is opened again without a close between, the earlier timer would run on
        // with its id lost.
        Timer.S.Cancel(m_Timer);
        m_Timer = Timer.S.Post2Really(OnTimerTick, 1, -1);
        Show();
    }

    void OnTimerTick(int count) => ShowTime();

    void Show()
    {
        ShowTime();
        m_TxtHintCount.Text = TDLanguageTable.GetFormat("Boost_des2", Boost.dailyBoostCount);
        m_TxtBoost.Text = $"(ad) {TDLanguageTable.Get(Boost.IsSuperBoostNext ? "Button_BoostLong" : "Button_Boost")}";
    }

    void ShowTime()
    {
        m_ImgFill.FillAmount = Boost.boostLeftTime / FullBar;
        // An ad that brings only a part of its time would be a bad bargain.
        m_BtnBoost.IsInteractable = Boost.HasRoomFor(Define.BOOST_DURATION_SEC);
        m_TxtTime.Text = DateFormatHelper.FormatTime(Boost.boostLeftTime, true);
    }

    void OnClickBoost() => PlayAd("SpdBoost", () =>
    {
        // AddBoostTime also raises the daily count, so the whole panel is shown anew and not just
        // the time: when the count goes from 3 to 4, the caption changes to the long boost.
        Boost.AddBoostTime(Define.BOOST_DURATION_SEC);
        Show();
        m_TxtTime.Transform.Pulse();
    });

    protected override void OnClose()
    {
        base.OnClose();
        Timer.S.Cancel(m_Timer);
        m_Timer = -1;
        PromotionMgr.S.CheckPromotionLevel();
    }
}
