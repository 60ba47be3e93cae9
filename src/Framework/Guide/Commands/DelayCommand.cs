namespace Tolvane;

/// <summary>Ends the step after so many seconds of game time.</summary>
public sealed class DelayCommand : AbstractGuideCommand
{
    int m_Timer = -1;
    float m_Delay;

    public override void SetParam(object?[] pv) => m_Delay = pv.Float(0);

    protected override void OnStart()
    {
        Timer.S.Cancel(m_Timer);
        m_Timer = Timer.S.Post2Scale(_ => FinishStep(), m_Delay);
    }

    protected override void OnFinish(bool forceClean)
    {
        Timer.S.Cancel(m_Timer);
        m_Timer = -1;
    }
}
