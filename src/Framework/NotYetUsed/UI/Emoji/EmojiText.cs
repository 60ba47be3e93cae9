using System;
using System.Collections.Generic;
using System.IO;
using System.Text.RegularExpressions;
using Quillmar.Engine;
using SkiaSharp;

namespace Tolvane;

/// <summary>A text in which a tag such as "[smile]" is a small picture.</summary>
public partial class EmojiText : Label
{
    /// <summary>Cut from each side of a cell, as a share of it, so that nothing of its neighbours is seen.</summary>
    const float Inset = 1 / 64f;

    static readonly Dictionary<(Picture, string), Picture> pictures = [];
    static Dictionary<string, EmojiInfo>? EmojiIndex;

    /// <summary>The sheet with all emojis.</summary>
    [Authored] public Picture? m_Atlas;

    static EmojiText() => Statics.OnReset(() =>
    {
        pictures.Clear();
        EmojiIndex = null;
    });

    [GeneratedRegex(@"\G\[[a-z0-9A-Z]+\]")]
    private static partial Regex Tag();

    protected override Picture? FindPicture(string text, int start, out int length)
    {
        if (text[start] != '[')
            return base.FindPicture(text, start, out length);
        var tag = Tag().Match(text, start).Value;
        length = tag.Length;
        EmojiIndex ??= Load();
        if (m_Atlas == null || !EmojiIndex.TryGetValue(tag, out var cell))
            return null;
        if (!pictures.TryGetValue((m_Atlas, tag), out var picture))
            pictures[(m_Atlas, tag)] = picture = Cut(m_Atlas, tag, cell);
        return picture;
    }

    static Picture Cut(Picture atlas, string name, EmojiInfo cell) =>
        new(name, atlas.Width * cell.size, atlas.Height * cell.size, (canvas, area) =>
    {
        var side = cell.size * (1 - 2 * Inset);
        var sheet = new SKSize(area.Width / side, area.Height / side);
        canvas.Save();
        canvas.ClipRect(area);
        atlas.Paint(canvas, SKRect.Create(area.Left - (cell.x + cell.size * Inset) * sheet.Width,
            area.Bottom - (1 - cell.y - cell.size * Inset) * sheet.Height, sheet.Width, sheet.Height));
        canvas.Restore();
    });

    /// <summary>The table that is shipped with the game. A line that cannot be read does not take the others with it.</summary>
    static Dictionary<string, EmojiInfo> Load()
    {
        var index = new Dictionary<string, EmojiInfo>();
        try
        {
            var number = 0;
            foreach (var line in File.ReadLines(FilePath.streamingAssetsPath + "Emoji/emoji.txt"))
                if (++number > 1 && !Read(line.Split('\t'), index))
                    Log.w("Line {0} of the emojis cannot be used: {1}", number, line);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.e("The emojis cannot be read: {0}", exception.Message);
        }
        return index;
    }

    static bool Read(string[] fields, Dictionary<string, EmojiInfo> index)
    {
        if (fields.Length < 6)
            return false;
        try
        {
            return index.TryAdd(fields[1], new(fields[3].Parse2Float(), fields[4].Parse2Float(), fields[5].Parse2Float()));
        }
        catch (FormatException)
        {
            return false;
        }
    }
}
