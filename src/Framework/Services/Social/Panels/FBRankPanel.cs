/*
 * Lists the players with a score and offers the login while the publish permission is missing.
 * Opening shows the stored ranking at once and asks for a new one if it is stale; the answer's
 * event then fills the list again. OnCellRenderer draws from m_DataArray, where the index is also
 * the place.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The player's friends by their scores.</summary>
public class FBRankPanel : FBDialog
{
    const int MostPlaces = 30;

    [Authored] public Button? m_LoginButton, m_CloseButton;
    [Authored] public USimpleListView m_ListView = null!;

    IReadOnlyList<UserInfoBase> m_DataArray = [];
    Action? m_ReadyShowCallback;

    /// <summary>There is somebody to be seen.</summary>
    public bool isReady2Show
    {
        get;
        set
        {
            // The listener hears only changes, in both directions, and reads the new value from
            // the property.
            if (field == value)
                return;
            field = value;
            m_ReadyShowCallback?.Invoke();
        }
    }

    /// <summary>
    /// Replaces the former listener, null removes it. It is not called for a state already reached.
    /// </summary>
    public void RegisterReadyShowListener(Action? callback) => m_ReadyShowCallback = callback;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_LoginButton?.Clicked.Add(FBHelper.S.Login);
        m_CloseButton?.Clicked.Add(CloseSelfPanel);
        m_ListView.SetCellRenderer(OnCellRenderer);
    }

    protected internal override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(SDKEventID.OnFBLoginEvent, (_, _) => UpdateUI());
        RegisterEvent(SDKEventID.OnFBRefreshRankScoreEvent, (_, _) => UpdateRankListview());
        UpdateUI();
    }

    void UpdateUI()
    {
        m_LoginButton?.Object.SetActive(!FacebookSocialAdapter.S.isPublishLoggedIn);
        if (FacebookSocialAdapter.S.isRankDataNeedRefresh)
            FacebookSocialAdapter.S.RefreshRankScore(MostPlaces);
        UpdateRankListview();
    }

    void UpdateRankListview()
    {
        // Fetched anew each time, because a rebuild puts another list in place of the old one.
        m_DataArray = FacebookSocialAdapter.S.allGamerUserInfoList;
        isReady2Show = m_DataArray.Count > 0;
        m_ListView.Object.SetActive(isReady2Show);
        if (isReady2Show)
            m_ListView.SetDataCount(m_DataArray.Count);
    }

    void OnCellRenderer(Transform root, int index)
    {
        // An index past the end, as after the ranking has shrunk, draws nothing.
        if (index < m_DataArray.Count)
            root.Object.Get<FBRankCell>()?.SetData(m_DataArray[index], index);
    }
}
