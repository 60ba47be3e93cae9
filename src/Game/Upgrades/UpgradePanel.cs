using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What can be improved at a building. Arguments: the ids of the upgrades and that of the building.</summary>
[CoversWorld]
public partial class UpgradePanel : FeaturePanel
{
    const float FadeSeconds = 0.15f;
    const int RowsAtOnce = 3, FrameOfRows = 12;

    [Authored] public Label m_TxtSrcName = null!;
    [Authored] public USimpleListView m_ListView = null!;

    int[] m_Indexes = [];
    /// <summary>The building; 0 for none.</summary>
    int m_SrcIndex;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_ListView.SetCellRenderer(OnCellRenderer);
        InitHeader();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        foreach (var news in (EventID[])[EventID.OnMgrHire, EventID.OnMgrUpgrade, EventID.OnFreqAdLocked,
            EventID.OnUpgradeInfo, EventID.OnAddedUpgradeItem, EventID.OnBuildingRetrofit])
            RegisterEvent(news, OnHeaderChanged);
    }

    /// <summary>Makes room for the windows that it leads to, two on each other are hard to read, and comes back as they leave.</summary>
    protected override void OnLateFrame()
    {
        // They may all make way for the shop.
        if (isLeaving)
            return;
        var all = Object.GetOrAdd<CanvasGroup>();
        var step = Clock.UnscaledDelta / FadeSeconds;
        all.Alpha = Math.Clamp(all.Alpha + (IsOpen(UIID.UpgradeRetrofitPanel) || IsOpen(UIID.MgrManagePanel) ? -step : step), 0, 1);

        static bool IsOpen(UIID panel) => UIMgr.S.FindPanel(panel) is { hasOpen: true, isLeaving: false };
    }

    protected override void OnPanelOpen(params object[] args)
    {
        if (args is [int[] upgrades, _, ..])
            (m_Indexes, m_SrcIndex) = (upgrades, args.Int(1));
        base.OnPanelOpen(args);
        m_TxtSrcName.Text = TDLanguageTable.Get($"Building_{m_SrcIndex}");
        LoadHeader();
        m_ListView.SetDataCount(m_Indexes.Length);
        // The window is as high as its rows need.
        var rows = Math.Min(m_Indexes.Length, RowsAtOnce);
        m_ListView.RectTransform.Height = rows * (m_ListView.GetItemSize(0) + m_ListView.spacing).Y - m_ListView.spacing.Y + FrameOfRows;
    }

    protected override void ReportOpening() =>
        GameReports.Send(Define.EVENT_UPGRADE_OPEN, "upgradepanel evt error:", ("p_building_id", m_SrcIndex));

    protected override void OnClose()
    {
        base.OnClose();
        CloseHeader();
        (m_Indexes, m_SrcIndex) = ([], 0);
        PromotionMgr.S.CheckPromotionLevel();
    }

    void OnCellRenderer(Transform cell, int index) => cell.Object.Get<UpgradePanelItem>()!.SetInfo(m_Indexes[index], m_SrcIndex, this);
}
