using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Something the player gets when it has flown to its counter. If the game ends before, he gets it at once.</summary>
sealed class LatePayment
{
    readonly (long Amount, ItemTypeEnum Type) m_Payment;
    readonly Tween m_Wait;

    public LatePayment(long amount, ItemTypeEnum type, float seconds)
    {
        m_Payment = (amount, type);
        m_Wait = Tweens.Call(seconds, Pay, TweenClock.Real);
        EventSystem.S.Register(EngineEventID.OnApplicationQuit, OnGameEnds);
        EventSystem.S.Register(EngineEventID.OnApplicationFocusChange, OnGameEnds);
    }

    void Pay()
    {
        EventSystem.S.UnRegister(EngineEventID.OnApplicationQuit, OnGameEnds);
        EventSystem.S.UnRegister(EngineEventID.OnApplicationFocusChange, OnGameEnds);
        PackMgr.S.AddPlayerItem(m_Payment.Amount, m_Payment.Type);
    }

    void OnGameEnds(int key, params object[] args)
    {
        m_Wait.Kill();
        Pay();
        // The others have saved already.
        WorldInfoMgr.Save();
    }
}
