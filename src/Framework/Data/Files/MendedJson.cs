using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;

namespace Tolvane;

/// <summary>
/// Reads JSON files in which each line holds one thing. A line that cannot be read is left out and reported, so that a slip of the hand
/// costs that thing and not the whole file.
/// </summary>
public static class MendedJson
{
    /// <summary>With more, it is no slip.</summary>
    const int MostLines = 20;

    /// <summary>A line may be missed only behind it, when the next thing begins.</summary>
    const int LinesBack = 3;

    /// <summary>Throws if nothing can be made of it.</summary>
    /// <param name="path">For the log, which never quotes the file: it may hold a password.</param>
    public static T Read<T>(string path, string text, Func<string, T> read)
    {
        if (Try(text, read, out var content, out var line))
            return content;
        var lines = text.Split('\n');
        List<int> left = [];
        while (left.Count < MostLines)
        {
            var (best, reached) = (-1, -1);
            foreach (var candidate in Enumerable.Range(0, Math.Min(line, lines.Length - 1) + 1)
                .Reverse().Where(at => lines[at].Trim() != "").Take(LinesBack))
            {
                var isWhole = Try(Without(lines, candidate), read, out content, out var next);
                if (!isWhole && next <= reached)
                    continue;
                (best, reached) = (candidate, isWhole ? int.MaxValue : next);
                if (isWhole)
                    break;
            }
            if (best < 0)
                break;
            lines[best] = "";
            left.Add(best);
            if (reached < int.MaxValue)
            {
                line = reached;
                continue;
            }
            foreach (var at in left.Order())
                Log.e("{0}, line {1} cannot be read and is left out", path, at + 1);
            return content;
        }
        throw new JsonException($"{path}, line {line + 1} cannot be read, nor can the file without it");
    }

    static string Without(string[] lines, int line) => string.Join('\n', lines.Select((text, at) => at == line ? "" : text));

    static bool Try<T>(string text, Func<string, T> read, out T content, out int line)
    {
        (content, line) = (default!, 0);
        try
        {
            content = read(text);
            return true;
        }
        catch (JsonException exception)
        {
            line = (int)(exception.LineNumber ?? 0);
            return false;
        }
    }
}
