using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The world that is being played: how it is loaded, its buildings and forests, its maps and what its goods are worth.</summary>
public sealed partial class FarmMgr : TMonoSingleton<FarmMgr>
{
    Transform? m_TrsWorldRoot;
    PlayerCtrller? m_Player;
    RavazeRoveZide m_GameMode;

    /// <summary>None while a world is built.</summary>
    public Transform? TrsWolrd => m_TrsWorldRoot;
    public PlayerCtrller? player => m_Player.Exists() ? m_Player : null;
    public Transform? TrsPlayer => player?.Transform;

    /// <summary>The player is there; false during every switch between worlds.</summary>
    public bool IsWorldReady => m_LoadPhase > LoadPhase.Player;

    public RavazeRoveZide gameMode
    {
        get => m_GameMode;
        set
        {
            m_GameMode = value;
            EventSystem.S.Send(EventID.OnGameModeChanged, value);
        }
    }

    static MapData Maps => WorldInfoMgr.data.mapData;
}
