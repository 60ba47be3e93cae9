using System;

namespace Tolvane;

/// <summary>How one panel gives way to the next.</summary>
public interface ITransitionAction
{
    object? transitionHandler { get; set; }

    /// <summary>The old panel leaves while the new one comes.</summary>
    bool transitionSameTime { get; }
    void PrepareTransition();
    void TransitionIn(AbstractPanel panel);
    void TransitionOut(AbstractPanel panel);
    void OnTransitionDestroy();
    void OnNextPanelReady();
}

/// <summary>Sets up a change from one panel to another, which the transition panel then plays.</summary>
public static class TransitionHelper
{
    public static OpenParam CreateBuilder() => new();

    public sealed class OpenParam
    {
        public AbstractPanel? prePanel { get; private set; }
        public int nextPanelUIID { get; private set; } = -1;
        public bool needClosePrePanel { get; private set; }
        public object[] args { get; private set; } = [];
        public ITransitionAction? action { get; private set; }

        public OpenParam SetNextPanelUIID<T>(T uiID) where T : struct, Enum => Set(() => nextPanelUIID = EventSystem.NumberOf(uiID));
        public OpenParam SetTransitionAction(ITransitionAction action) => Set(() => this.action = action);
        public OpenParam SetNeedClosePrePanel(bool needClose) => Set(() => needClosePrePanel = needClose);
        public OpenParam SetPrePanel(AbstractPanel panel) => Set(() => prePanel = panel);
        public OpenParam SetOpenParam(params object[] args) => Set(() => this.args = args);

        OpenParam Set(Action set)
        {
            set();
            return this;
        }

        public void Open() => UIMgr.S.OpenTopPanel(EngineUI.TransitionPanel, null, this);
    }
}
