namespace Tolvane;

/// <summary>Between a panel and its pages.</summary>
public enum ViewEvent { MIN, Action_ClosePanel, Action_HidePanel, Action_ShowPanel,
    OnPanelOpen, OnPanelClose, OnParamUpdate, OnSortingLayerUpdate, DumpTest }
