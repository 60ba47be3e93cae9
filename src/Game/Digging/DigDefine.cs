namespace Quillmar.Game;

/// <summary>Fixed numbers of the digging game. Times in seconds.</summary>
public static class DigDefine
{
    /// <summary>The stars of the first map that open the digging ground.</summary>
    public const int STAR_LEVEL = 4;

    public const int MAX_LEVEL = 100;
    public const int MAX_ENERGY = 1000;
    public const int ENERGY_RECOVER_TIME = 60, ENERGY_RECOVER_COUNT = 100;
    public const int DAILY_OIL_TIMES = 10, DAILY_MINE_TIMES = 10;

    /// <summary>An ad fills so much into the tank.</summary>
    public const int AD_OIL_COUNT = 1000;

    /// <summary>So much more or less power makes the digger faster or slower by its basic speed.</summary>
    public const int SPD_STANDARD_POWER = 300;

    /// <summary>Square units of earth that open the next floor, and the stones that lie in them.</summary>
    public const float FLOOR_TARGET_AREA = 185;
    public const int FLOOR_STONES = 263;
}
