/*
 * Offers to shorten a running mine upgrade for an ad. The mine's number comes with the opening;
 * from then on each frame refreshes the countdown, and the panel leaves by itself once no time
 * remains.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The miners are at work; an ad pays for an extra shift. Argument: the number of the mine.</summary>
public class RailwayMineBoostPanel : AdOfferPanel
{
    [Authored] public Button m_BtnAd = null!;
    [Authored] public Label m_TxtDesc = null!, m_TxtBoostTime = null!, m_TxtProgress = null!;
    [Authored] public Slider m_SldProgress = null!;

    MineCountdown m_Countdown = null!;
    int m_Id;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnAd.Clicked.Add(OnClickAd);
        m_Countdown = new(m_SldProgress, m_TxtProgress);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args.Length == 0)
            return;
        m_Id = args.Int(0);
        // 600 seconds are told as 10 minutes; a mine without a row gives 0.
        var minutes = (RailwayInfoMgr.data.mineData.GetItemInfo(m_Id).GetConf()?.adBoostSec ?? 0) / 60;
        m_TxtDesc.Text = TDLanguageTable.GetFormat("Boost_mine", minutes);
        m_TxtBoostTime.Text = $"(ad) -{TDLanguageTable.GetFormat("Unit_Minutes", minutes)}";
        ShowTime();
    }

    protected override void OnFrame() => ShowTime();

    /// <summary>Closes when there is nothing left to hurry.</summary>
    void ShowTime()
    {
        // The countdown comes before the two flags, so the bar goes on while an ad is watched; the
        // flags only hold back the closing.
        if (m_Id > 0 && !m_Countdown.Show(m_Id) && !isWatching && !isLeaving)
            HideSelfWithAnim();
    }

    /// <summary>
    /// The time is taken off in the callback, not at the tap.
    /// </summary>
    void OnClickAd() => PlayAd("BoostMine", () =>
    {
        RailwayMgr.S.BoostMineTime(m_Id);
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UP, replace: true);
        HideSelfWithAnim();
    });
}
