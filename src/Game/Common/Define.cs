namespace Quillmar.Game;

/// <summary>Fixed values that several features share.</summary>
public static partial class Define
{
    /// <summary>The player's role id, the index of his pack and his row among the roles.</summary>
    public const int PLAYER_ROLE_ID = 1;

    // Guides.
    /// <summary>The guide whose end closes the opening tutorial.</summary>
    public const int KEY_FINISH_GUIDE_INDEX = 15;
    public const int KEY_GUIDE_INDEX = 11, KEY_RESEARCH_GUIDE_INDEX = 16;

    // Keys of preferences.
    public const string KEY_SHOW_BATTLE_ENTRANCE = "key_battleentrance_canshow",
        KEY_SHOW_BATTLE_START = "key_battlestart_canshow", KEY_SHOW_HOMETOWN = "key_hometown_canshow",
        KEY_IAP_GIFTBAG = "key_has_purchased_bag", PLAYER_POS_SAVE_KEY = "pp_player_position";

    // Movement, in units a second; the threshold is a share of the joystick's reach.
    public const float MAX_PLAYER_MOVESPD = 6.8f, ROLE_STANDARD_WALK_SPD = 1.5f, PLAYER_JOYSTICK_RUN_THRESHOLD = 0.3f;

    // What a day offers, and how long things last in seconds.
    public const int MAX_SIGN_DAY = 8, MAX_FREE_MGR_DAILY = 20, UPGRADE_AD_DURATION = 30, UPGRADE_AD_DURATION_MAX = 120,
        DAILY_EXTRA_BONUS_LIMIT = 30, DAILY_EXTRA_BONUS_DURATION_SEC = 85,
        DAILY_GEM_PROVIDE_LIMIT = 20, DAILY_GEM_PROVIDE_DURATION = 20, DAILY_GEM_PROVIDE_TOTAL = 200,
        BOOST_DURATION_SEC = 120, BOOST_DURATION_SEC_MAX = 43200, BIKE_AD_RIDE_TIME = 180, REWARD_AD_FREE_CD = 30;

    // Income while the player is away.
    public const int OFFLINE_MIN_SEC = 300, OFFLINE_MAX_SEC = 14400;

    // The world and what it produces.
    public const float TREE_GROW_TIME = 60, FACTORY_BASE_DURATION = 5, FACTORY_BASE_SPD = 500;
    public const int WAREHOUSE_DEFAULT_INIT_CAPACITY = 50, SALES_COUNTER_INIT_CAPACITY = 15, VEHICLE_HOUSE_STORE_COUNT = 20,
        GRID_LAND_MAX_LEN = 10000;

    // Maps.
    public const int MAP_EXP_UNLOCK = 10, MAP_EXP_HIRE_MGR = 10, MAP_EXP_UP_MGR = 10, RETROFIT_LEVL_MAX = 5;

    // Managers, by level from 1.
    /// <summary>In percent.</summary>
    public static readonly int[] MGR_INCOME_ADDS = [50, 100, 200, 400, 600, 800, 1000, 1200];
    /// <summary>In seconds of a production cycle.</summary>
    public static readonly float[] MGR_INCOME_REDUCES = [0.11f, 0.12f, 0.14f, 0.15f, 0.16f, 0.18f, 0.19f, 0.2f];
    /// <summary>Tickets that a manager's levels cost: the first is the hiring, the next the step from level 1 to 2.</summary>
    public static readonly int[] MGR_TICKET_EXPS = [1, 2, 4, 8, 16, 32, 64, 128];
}
