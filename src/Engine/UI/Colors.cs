using System;
using System.Globalization;

namespace Quillmar.Engine;

/// <summary>Colours as the interface uses them: red, green, blue and alpha from 0 to 1.</summary>
public static class Colors
{
    public static readonly Vector4 White = Vector4.One, Black = new(0, 0, 0, 1);

    /// <summary>From a number such as 0xFFC93C.</summary>
    public static Vector4 Of(uint color, float alpha = 1) =>
        new((color >> 16 & 255) / 255f, (color >> 8 & 255) / 255f, (color & 255) / 255f, alpha);

    /// <summary>"#3E9E2B", "#3E9E2BFF", or one of the few names that texts use.</summary>
    public static Vector4? Parse(ReadOnlySpan<char> text)
    {
        if (text.Length is 7 or 9 && text[0] == '#'
            && uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var color))
            return text.Length == 7 ? Of(color) : Of(color >> 8, (color & 255) / 255f);
        return text switch
        {
            "white" => White,
            "black" => Black,
            "red" => Of(0xD8402F),
            "green" => Of(0x3E9E2B),
            "blue" => Of(0x3FA9F5),
            "yellow" => Of(0xFFC93C),
            "orange" => Of(0xFF8A2B),
            "grey" or "gray" => Of(0x8A8178),
            _ => null,
        };
    }
}
