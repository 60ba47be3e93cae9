namespace Quillmar.Game;

public static class ColorGradientHelper
{
    /// <summary>On a ramp whose colours stand at equal distances.</summary>
    /// <param name="precent">From 0 to 1.</param>
    public static Vector4 CalcualteColor(Vector4[] colors, float precent)
    {
        var place = precent * (colors.Length - 1);
        return precent >= 1 || (int)place >= colors.Length - 1 ? colors[^1]
            : Vector4.Lerp(colors[(int)place], colors[(int)place + 1], place - (int)place);
    }
}
