using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;

namespace Tolvane;

/// <summary>
/// Reads JSON files in which each line holds one thing. A line that cannot be read is left out and reported, so that a slip of the hand
/// costs that thing and not the whole file. What the game came with costs nothing at all: it is known by heart.
/// </summary>
public static class MendedJson
{
    /// <summary>With more, it is no slip.</summary>
    const int MostLines = 20, MostLinesOfKnownFile = 3, MostLetters = 2;

    /// <summary>A line may be missed only behind it, when the next thing begins.</summary>
    const int LinesBack = 3;

    /// <summary>The text that the game came with: a resource of the same name. Empty for other files.</summary>
    internal static string Original(string path)
    {
        using var file = AppDomain.CurrentDomain.GetAssemblies().Where(static assembly => !assembly.IsDynamic)
            .Select(assembly => assembly.GetManifestResourceStream(path)).FirstOrDefault(static file => file != null);
        return file == null ? "" : new StreamReader(file).ReadToEnd();
    }

    /// <summary>Throws if nothing can be made of it.</summary>
    /// <param name="path">For the log, which never quotes the file: it may hold a password.</param>
    public static T Read<T>(string path, string text, Func<string, T> read)
    {
        if (Try(text, read, out var content, out var first))
            return content;
        var (lines, original) = (text.Split('\n'), Original(path));
        if (Restore(path, lines, first, original.Split('\n'), read, out content)
            || LeaveOut(path, lines, first, original == "" ? MostLines : MostLinesOfKnownFile, read, out content))
            return content;
        if (original == "" || !Try(original, read, out content, out _))
            throw new JsonException($"{path}, line {first + 1} cannot be read, nor can the file without it");
        Log.e("{0}, line {1} cannot be read, nor can the file without it; the one that the game came with takes its place", path, first + 1);
        return content;
    }

    static IEnumerable<int> LinesBefore(string[] lines, int line) =>
        Enumerable.Range(0, Math.Min(line, lines.Length - 1) + 1).Reverse().Where(at => lines[at].Trim() != "").Take(LinesBack);

    /// <summary>One line has a wrong letter or two.</summary>
    static bool Restore<T>(string path, string[] lines, int line, string[] original, Func<string, T> read, out T content)
    {
        foreach (var at in LinesBefore(lines, line))
            foreach (var right in original.Distinct().Where(right => Difference(lines[at], right) is > 0 and <= MostLetters))
                if (Try(With(lines, at, right), read, out content, out _))
                {
                    Log.e("{0}, line {1} cannot be read; the one that the game came with takes its place", path, at + 1);
                    return true;
                }
        content = default!;
        return false;
    }

    /// <summary>How many letters lie between the first and the last that differ.</summary>
    static int Difference(string one, string other)
    {
        var (length, least) = (Math.Max(one.Length, other.Length), Math.Min(one.Length, other.Length));
        var same = one.AsSpan().CommonPrefixLength(other);
        var sameAtEnd = 0;
        while (sameAtEnd < least - same && one[^(sameAtEnd + 1)] == other[^(sameAtEnd + 1)])
            sameAtEnd++;
        return length - same - sameAtEnd;
    }

    static bool LeaveOut<T>(string path, string[] lines, int line, int mostLines, Func<string, T> read, out T content)
    {
        content = default!;
        lines = [.. lines];
        List<int> left = [];
        while (left.Count < mostLines)
        {
            var (best, reached) = (-1, -1);
            foreach (var candidate in LinesBefore(lines, line))
            {
                var isWhole = Try(With(lines, candidate, ""), read, out content, out var next);
                if (!isWhole && next <= reached)
                    continue;
                (best, reached) = (candidate, isWhole ? int.MaxValue : next);
                if (isWhole)
                    break;
            }
            if (best < 0)
                return false;
            lines[best] = "";
            left.Add(best);
            if (reached < int.MaxValue)
            {
                line = reached;
                continue;
            }
            foreach (var at in left.Order())
                Log.e("{0}, line {1} cannot be read and is left out", path, at + 1);
            return true;
        }
        return false;
    }

    static string With(string[] lines, int line, string instead) =>
        string.Join('\n', lines.Select((text, at) => at == line ? instead : text));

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
