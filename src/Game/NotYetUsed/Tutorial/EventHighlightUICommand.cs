/*
 * Runs a tutorial step that highlights a control named at run time. OnStart listens for the event,
 * the first event lifts the control and opens the mask, and OnFinish undoes all of it.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Waits until somebody names a control by <see cref="EventID.OnSetHighlightUI"/>; then all others grow dark.</summary>
public sealed class EventHighlightUICommand : AbstractGuideCommand
{
    readonly ControlLift lift = new();
    bool m_IsGuiding;

    protected override void OnStart()
    {
        m_IsGuiding = false;
        EventSystem.S.Register(EventID.OnSetHighlightUI, OnSetHighlightUI);
    }

    void OnSetHighlightUI(int key, params object[] args)
    {
        // The first event wins; later ones are ignored until the flag is reset by OnStart or
        // OnFinish.
        if (m_IsGuiding)
            return;
        m_IsGuiding = true;
        if (args switch { [Transform place, ..] => place.Object, [SceneComponent part, ..] => part.Object, _ => null } is not { } control)
            return;
        lift.Lift(control);
        // CircleMaskPanel accepts exactly this pair, and reports its sorting order to the lift as
        // it opens, when the control is already lifted.
        GuidePanels.Open(this, UIID.CircleMaskPanel, (Action<int>)lift.OnSortingOrderUpdate, control.RectTransform);
    }

    protected override void OnFinish(bool forceClean)
    {
        m_IsGuiding = false;
        GuidePanels.Close(this, UIID.CircleMaskPanel);
        EventSystem.S.UnRegister(EventID.OnSetHighlightUI, OnSetHighlightUI);
        lift.Lower();
    }
}
