using System;

namespace Tolvane;

/// <summary>A module that runs a chain of steps and then removes itself from its actor.</summary>
public abstract class AbstractStartProcess : AbstractMonoModule
{
    Action? m_OnProcessFinish;

    public ExecuteNodeContainer? executeContainer { get; private set; }
    public float totalSchedule => executeContainer?.totalSchedule ?? 0;

    public void SetFinishListener(Action? listener) => m_OnProcessFinish = listener;

    public void Append(ExecuteNode? node)
    {
        if (node != null)
            (executeContainer ??= new()).Append(node);
    }

    protected override void OnComAwake() => InitExechuteContainer();

    /// <summary>Appends the steps. A process without any never ends.</summary>
    protected virtual void InitExechuteContainer() { }

    public override void OnComStart()
    {
        if (executeContainer == null)
            return;
        executeContainer.On_ExecuteContainerEndEvent += OnAllExecuteNodeEnd;
        executeContainer.Start();
    }

    protected override void OnFrame() => executeContainer?.Update();

    protected virtual void OnAllExecuteNodeEnd()
    {
        Log.i("#BaseStartProcess: OnAllExecuteNodeEnd");
        m_OnProcessFinish?.Invoke();
        executeContainer = null;
        actor?.RemoveCom(this);
    }
}
