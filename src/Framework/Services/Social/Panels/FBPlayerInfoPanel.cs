/*
 * Shows the player's pictures, name, score and rank from the adapter's stored data. If the player
 * is not known yet, UpdateUI leaves the fields empty and asks the network; the answer comes back
 * through OnAnswer, which calls UpdateUI again. That circle ends once selfUserInfo is found.
 */
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The player's own card.</summary>
public class FBPlayerInfoPanel : FBDialog
{
    const float RetrySeconds = 5;

    [Authored] public FBPhotoView m_HighQualityIcon = null!, m_LowQualityIcon = null!;
    [Authored] public Button m_CloseButton = null!;
    [Authored] public Label m_NameLabel = null!, m_ScoreLabel = null!, m_RankLabel = null!;

    int retry = -1;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_CloseButton.Clicked.Add(CloseSelfPanel);
    }

    protected internal override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(SDKEventID.OnFBRefreshPlayerInfoEvent, OnAnswer);
    }

    protected internal override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        UpdateUI();
    }

    /// <summary>After a failure the network gets some rest.</summary>
    void OnAnswer(int key, params object[] args)
    {
        // Drops the retry still waiting, so that two failures in a row do not leave two timers
        // running.
        Timer.S.Cancel(retry);
        if (args is [_, true, ..])
            UpdateUI();
        else
            retry = Timer.S.Post2Really(_ => UpdateUI(), RetrySeconds);
    }

    void UpdateUI()
    {
        // Both pictures take null as well, which empties their address.
        var self = FacebookSocialAdapter.S.selfUserInfo;
        m_HighQualityIcon.userBase = m_LowQualityIcon.userBase = self;
        (m_NameLabel.Text, m_ScoreLabel.Text, m_RankLabel.Text) = (self?.userName ?? "", Text(self?.gameSocre), Text(self?.rank));
        if (self == null)
            FacebookSocialAdapter.S.RefreshSelfPlayerInfo();
    }

    static string Text(int? number) => number?.ToString(CultureInfo.InvariantCulture) ?? "";

    protected internal override void OnClose()
    {
        base.OnClose();
        // A retry left over would otherwise fill in, and perhaps ask for, a panel already closed.
        Timer.S.Cancel(retry);
    }
}
