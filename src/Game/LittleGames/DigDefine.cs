namespace Quillmar.Game;

/// <summary>Fixed numbers of the digging game. Times in seconds.</summary>
public static class DigDefine
{
    public const int MAX_ENERGY = 1000;
    public const int ENERGY_RECOVER_TIME = 60, ENERGY_RECOVER_COUNT = 100;
    public const int DAILY_OIL_TIMES = 10, DAILY_MINE_TIMES = 10;
}
