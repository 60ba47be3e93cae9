/*
 * Adds the fixed values of the lumber battle and the railway to the shared Define class. Constants
 * are compiled into the code that uses them, whereas the array is read at run time.
 */
namespace Quillmar.Game;

public static partial class Define
{
    // The lumber battle.
    public const int BATTLE_EQUIP_LVL_MIN = 1, BATTLE_EQUIP_LVL_MAX = 99,
    BATTLE_EQUIP_QUALITY_COUNT = 6, BATTLE_CHEST_SUPPLY_GEM_COST = 40, BATTLE_CHEST_SUPPLY_COUNT = 20,
        BATTLE_BOOST_CHEST_UP_GEM = 600, BATTLE_RANK_MAX_COUNT = 50;
    /// <summary>
    /// Only the reference is readonly: writing to an element would change it for all who read the
    /// array.
    /// </summary>
    public static readonly float[] BATTLE_EQUIP_LVL_WEIGHTS = [20, 90, 100];

    /// <summary>Keys of translated texts.</summary>
    public const string BATTLE_ATTR_EXTRA_CRIT_NAME = "Match_skill1_title",
        BATTLE_ATTR_EXTRA_CRIT_DESC = "Match_skill1_des", BATTLE_ATTR_EXTRA_REC_NAME = "Match_skill2_title",
        BATTLE_ATTR_EXTRA_REC_DESC = "Match_skill2_des", BATTLE_ATTR_EXTRA_BOOST_NAME = "Match_skill3_title",
        BATTLE_ATTR_EXTRA_BOOST_DESC = "Match_skill3_des";

    // The railway.
    public const float RAILWAY_DEFAULT_LOCOMOTIVE_SPEED = 1, RAILWAY_FUEL_MAX = 60, RAILWAY_FUEL_SUPPLY_VALUE = 100;
    public const int RAILWAY_WAGON_MAX_COUNT = 12, RAILWAY_FUEL_SUPPLY_COST = 150;
}
