namespace Quillmar.Game;

/// <summary>Values that no feature asks for yet.</summary>
public static partial class Define
{
    public const int RESEARCH_UNLOCK_LEVEL = 15, DAILY_BONUS_EXTRA_COUNT_MAX = 5, INTER_AD_COMMON_CD = 30;

    // Income while the player is away.
    public const int OFFLINE_MIN_MINU = 5, OFFLINE_MAX_MINU = 30, OFFLINE_RATE_MUTI = 50;
    public const float OFF_COIN_RATE = 15;

    // The world and what it produces.
    public const float VEHICLE_DEFAULT_CD = 20;
    /// <summary>-1: no limit.</summary>
    public const int PLAYER_PACK_MAXNUM = -1;
    public const int EMP_PACK_MAXNUM = 20, EMP_RECOVER_TIME = 2, GRID_LAND_SIZE = 1,
        LONG_SCREEN_OFFSET_TOP = 60, LONG_SCREEN_OFFSET_BOTTOM = 15;

    // Maps.
    public const int MAP_LEVL_MAX = 3, MAP_EXP_UPGRADE_EFFICIENCY = 2, MAP_EXP_UPGRADE_COMMON = 10;

    // The railway.
    public const float RAILWAY_FUEL_LOG_BASE = 1.8f, RAILWAY_BOOST_DELTA_TIME = 1;
    public const int RAILWAY_WAGON_INIT_UNLOCK_COUNT = 3;
}
