/*
 * Draws a whole number of steps above the minimum: 0 to 10 by 4 gives 0, 4 or 8.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>Numbers in steps, both ends included.</summary>
public static class CustomRandomHelper
{
    public static float Range(float min, float max, float step) => min + step * RandomHelper.Range(0, (int)((max - min) / step) + 1);
    public static int Range(int min, int max, int step = 1) => min + step * RandomHelper.Range(0, (max - min) / step + 1);
}
