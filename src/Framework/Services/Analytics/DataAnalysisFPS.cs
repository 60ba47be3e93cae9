using Quillmar.Engine;

namespace Tolvane;

/// <summary>Measures the frames per second and reports when the game has been slow for two seconds, a few times in each run.</summary>
[TMonoSingleton("[SDK]/DataAnalysisFPS")]
public sealed class DataAnalysisFPS : TMonoSingleton<DataAnalysisFPS>
{
    const float m_UpdateInterval = 0.5f, m_MaxInterval = 1, LowFPS = 20, LowSeconds = 2;

    /// <summary>The first seconds say nothing.</summary>
    float m_StartDelay = 5;
    double m_LastInterval;
    int m_Frames;
    bool m_IsStart;
    float m_LowFPSDuringTemp;
    int m_LowFPSSendCount = 5;

    public float FPS { get; private set; }

    public void Clear() => (m_Frames, m_LastInterval) = (0, Clock.RealNow);

    public void LowFPSClear() => m_LowFPSDuringTemp = 0;

    protected override void OnFrame()
    {
        if (m_StartDelay > 0)
        {
            m_StartDelay -= Clock.Delta;
            return;
        }
        if (!m_IsStart)
        {
            m_IsStart = true;
            Clear();
        }
        m_Frames++;
        var elapsed = (float)(Clock.RealNow - m_LastInterval);
        if (elapsed < m_UpdateInterval)
            return;
        // A window that long was no play: the computer did something else.
        if (elapsed < m_MaxInterval)
        {
            FPS = m_Frames / elapsed;
            WatchLowFPS(elapsed);
        }
        Clear();
    }

    void WatchLowFPS(float elapsed)
    {
        if (FPS > LowFPS)
        {
            LowFPSClear();
            return;
        }
        m_LowFPSDuringTemp += elapsed;
        if (m_LowFPSDuringTemp < LowSeconds)
            return;
        if (m_LowFPSSendCount-- > 0)
            DataAnalysisMgr.S.ResetEventMap().AddEventParam("fps", FPS).CustomEventDic(DataAnalysisDefine.S_FPS, ZOVA.ThinkingData);
        LowFPSClear();
    }
}
