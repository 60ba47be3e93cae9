namespace Tolvane;

/// <summary>
/// An action of a guide step. It needs a public constructor without parameters and a name in <see cref="GuideMgr"/>. If its
/// step is interrupted, the same object is started again later.
/// </summary>
public abstract class AbstractGuideCommand
{
    bool m_IsRunning;

    /// <summary>The step that it belongs to.</summary>
    public GuideStep? guideStep { get; set; }

    /// <summary>What its table cell says: texts, and objects of the row's common values.</summary>
    public virtual void SetParam(object?[] pv) { }

    protected virtual void OnStart() { }

    /// <summary>Takes back all that the start has set up.</summary>
    /// <param name="forceClean">The step is only interrupted.</param>
    protected virtual void OnFinish(bool forceClean) { }

    /// <summary>The step is over for good, perhaps while it was interrupted.</summary>
    protected internal virtual void OnStepEnd() { }

    public void Start()
    {
        if (m_IsRunning)
            return;
        m_IsRunning = true;
        OnStart();
    }

    public void Finish(bool forceClean)
    {
        if (!m_IsRunning)
            return;
        m_IsRunning = false;
        OnFinish(forceClean);
    }

    /// <summary>What the step asks for is done. It ends for all its commands.</summary>
    protected void FinishStep() => guideStep?.OnCommandFinish();
}
