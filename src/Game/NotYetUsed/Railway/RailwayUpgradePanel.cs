/*
 * Shows the railway's upgrade items and keeps them current. Opening the panel refreshes its rows,
 * and OnOpen registers the same refresh for level-ups. GoBack runs the base behaviour first, then
 * announces the bottom reset on the event bus.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What makes the train better, in a window of its own.</summary>
public class RailwayUpgradePanel : FeaturePanel
{
    [Authored] public RailwayUpgradeItem[] m_Items = null!;

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.Back2Stage, (_, _) => HideSelfWithAnim());
        RegisterEvent(EventID.OnRailwayItemLvlUp, Show);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        Show(0);
    }

    /// <summary>
    /// Has a listener's signature so it can be registered directly; key and args are ignored, so a
    /// call with 0 refreshes the rows just the same.
    /// </summary>
    void Show(int key, params object[] args) => Array.ForEach(m_Items, static row => row.UpdateUpgradeInfo());


    protected override void GoBack()
    {
        base.GoBack();
        EventSystem.S.Send(EventID.ResetBottom2Stage);
    }
}
