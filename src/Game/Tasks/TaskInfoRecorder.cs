using Tolvane;

namespace Quillmar.Game;

/// <summary>How far a daily task is done.</summary>
public sealed class TaskInfoRecorder : DataDirtyHandler
{
    public int id;
    /// <summary>The class that counts the progress, without its namespace.</summary>
    public string handlerName = "";
    public double current;
    public double goal;
    public int completed;
    public int rewarded;

    AbstractTaskHandler? m_Handler;

    /// <summary>From the first call on it counts.</summary>
    public AbstractTaskHandler? GetHandler()
    {
        if (m_Handler == null && !string.IsNullOrEmpty(handlerName))
        {
            m_Handler = CustomExtensions.CreateHandler<AbstractTaskHandler>("Quillmar.Game." + handlerName);
            m_Handler?.RegisterHandler(this);
        }
        return m_Handler;
    }

    public void DropHandler()
    {
        m_Handler?.UnRegisterHandler();
        m_Handler = null;
    }

    public bool IsFinished() => rewarded > 0;
    public bool IsCompleteCanReward() => rewarded == 0 && completed > 0;
    public double GetCurProgress() => current / goal;

    public void SetGoal(double value) => goal = value;

    public void AddCurrent(double amount)
    {
        if (amount != 0)
            SetCurrent(current + amount);
    }

    /// <summary>Tells of a reward that can be taken each time, until it is taken.</summary>
    public void SetCurrent(double value)
    {
        current = value;
        if (current >= goal)
            completed = 1;
        if (IsCompleteCanReward())
            EventSystem.S.Send(EventID.OnTaskCanReward, true);
        SetDataDirty();
    }

    public void Complete()
    {
        (current, completed) = (goal, 1);
        SetDataDirty();
    }

    public void ResetData()
    {
        (current, completed, rewarded) = (0, 0, 0);
        SetDataDirty();
    }

    /// <summary>False if the task is not completed. Ask first whether the reward was taken.</summary>
    public bool GetReward()
    {
        if (completed == 0)
            return false;
        rewarded = 1;
        SetDataDirty();
        WorldInfoMgr.data.taskData.AddTaskCount();
        EventSystem.S.Send(EventID.OnTaskRewarded, id);
        return true;
    }
}
