using Tolvane;

namespace Quillmar.Game;

/// <summary>Counts one kind of event into a daily task.</summary>
public abstract class AbstractTaskHandler(EventID counted)
{
    protected TaskInfoRecorder? m_Recorder;

    public virtual void RegisterEvent() => EventSystem.S.Register(counted, OnEventTrigger);
    public virtual void UnRegisterEvent() => EventSystem.S.UnRegister(counted, OnEventTrigger);

    public virtual void LoadGoal(string goalInfo) => m_Recorder?.SetGoal(goalInfo.Parse2Double());

    /// <summary>For a kind of task that does not begin at nothing.</summary>
    public virtual void LoadCurrentProgress() { }

    /// <summary>For a kind of task that can lead the player to where it is done.</summary>
    public virtual void HandleTaskClick() { }

    /// <summary>Adds to the task what the event is worth: one, unless a kind of task says otherwise.</summary>
    public virtual void TriggerTaskProgress(object[] args) => m_Recorder?.AddCurrent(1);

    public void OnEventTrigger(int key, params object[] args)
    {
        TriggerTaskProgress(args);
        EventSystem.S.Send(EventID.OnTaskHandled, m_Recorder!);
    }

    public void RegisterHandler(TaskInfoRecorder recorder)
    {
        m_Recorder = recorder;
        UnRegisterEvent();
        RegisterEvent();
    }

    public void UnRegisterHandler()
    {
        UnRegisterEvent();
        m_Recorder = null;
    }
}
