using Tolvane;

namespace Quillmar.Game;

/// <summary>Counts down five minutes of play, again and again. Nothing happens at their end as yet.</summary>
public sealed class GameEvtMgr : TSingleton<GameEvtMgr>
{
    const int m_Duration = 300;

    int m_Timer = -1;

    public int tickTime { get; private set; }

    /// <summary>May be called again: one clock runs.</summary>
    public void Init()
    {
        Timer.S.Cancel(m_Timer);
        tickTime = m_Duration;
        m_Timer = Timer.S.Post2Really(OnTimerTick, 1, -1);
    }

    void OnTimerTick(int count)
    {
        if (--tickTime <= 0)
            tickTime = m_Duration;
    }
}
