using System;
using System.Text.RegularExpressions;
using Tolvane;

namespace Quillmar.Content;

/// <summary>
/// Texts that a layout takes from the language table. They stand in its strings as marks, alone or among other words, and
/// are read when the text is shown: in the player's language, or in English while there is none.
/// </summary>
static partial class Words
{
    // Letters that no text uses.
    const char Begin = '\uE000', Value = '\uE001', Loud = '\uE002', End = '\uE003';

    [GeneratedRegex("\uE000([^\uE000\uE003]*)\uE003")]
    private static partial Regex Mark { get; }

    public static string Say(string key, bool isLoud, params ReadOnlySpan<object> values)
    {
        var mark = Begin + key;
        foreach (var value in values)
            mark += Value + value.ToString();
        return mark + (isLoud ? $"{Loud}" : "") + End;
    }

    public static bool AreIn(string text) => text.Contains(Begin);

    public static string Read(string text)
    {
        // Values may be words themselves: the innermost ones are read first.
        while (AreIn(text))
            text = Mark.Replace(text, static mark => ReadOne(mark.Groups[1].Value));
        return text;
    }

    static string ReadOne(string mark)
    {
        var isLoud = mark.EndsWith(Loud);
        var parts = mark.TrimEnd(Loud).Split(Value);
        var text = TDLanguageTable.GetFormat(parts[0], parts[1..]);
        return isLoud ? text.ToUpperInvariant() : text;
    }
}
