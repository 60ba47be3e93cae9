using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Gives its object back to the pool of that name, a while after it was switched on.</summary>
public sealed class AutoRecycleGameObject : SceneComponent
{
    [Authored] float m_DelayTime = 1;

    int m_Timer = -1;

    /// <summary>Setting it begins the wait anew.</summary>
    public float delayTime
    {
        get => m_DelayTime;
        set
        {
            m_DelayTime = value;
            if (IsActiveAndEnabled)
                StartTimer();
        }
    }

    protected override void OnEnabled() => StartTimer();
    protected override void OnDisabled() => StopTimer();

    void StartTimer()
    {
        StopTimer();
        m_Timer = Timer.S.Post2Scale(_ =>
        {
            m_Timer = -1;
            GameObjectPoolMgr.S.Recycle(Object);
        }, m_DelayTime);
    }

    void StopTimer()
    {
        if (m_Timer > 0 && !MonoSingleton.isApplicationQuit)
            Timer.S.Cancel(m_Timer);
        m_Timer = -1;
    }
}
