using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Something that an outside service was told.</summary>
public sealed record ServiceCall(string Service, string Operation, IReadOnlyList<object?> Arguments)
{
    public override string ToString() => $"{Service} {Operation} {string.Join(", ", Arguments.Select(TextOf))}";

    static string TextOf(object? value) => value switch
    {
        string text => text.ReplaceLineEndings(" "),
        IDictionary map => "{" + string.Join(", ", map.Keys.Cast<object>().Select(key => $"{key}: {TextOf(map[key])}")) + "}",
        IEnumerable list => "[" + string.Join(", ", list.Cast<object?>().Select(TextOf)) + "]",
        IFormattable number => number.ToString(null, System.Globalization.CultureInfo.InvariantCulture),
        _ => value?.ToString() ?? "",
    };
}

/// <summary>
/// Writes down what all services were told: the last calls in memory, and in debug mode also the first ones of a run in a file.
/// </summary>
public static class ServiceRecorder
{
    const int MostCalls = 2000, MostLetters = 1 << 20;

    static readonly Queue<ServiceCall> calls = [];

    /// <summary>Below 0 before the first line.</summary>
    static int letters = -1;

    static ServiceRecorder() => Statics.OnReset(() =>
    {
        calls.Clear();
        letters = -1;
    });

    static string File => DataFolder.Of("services.txt");

    /// <summary>The oldest first.</summary>
    public static ServiceCall[] Calls
    {
        get
        {
            lock (calls)
                return [.. calls];
        }
    }

    internal static void Record(string service, string operation, ReadOnlySpan<object?> arguments)
    {
        var kept = arguments.ToArray();
        // The hub uses its map of parameters again and again.
        for (var i = 0; i < kept.Length; i++)
            if (kept[i] is Dictionary<string, object?> map)
                kept[i] = new Dictionary<string, object?>(map);
        var call = new ServiceCall(service, operation, kept);
        lock (calls)
        {
            if (calls.Count == MostCalls)
                calls.Dequeue();
            calls.Enqueue(call);
            if (letters < MostLetters && AppConfig.S.appMode == APP_MODE.DebugMode)
                Write(call + "\n");
        }
    }

    static void Write(string line)
    {
        try
        {
            if (letters < 0)
                System.IO.File.Delete(File);
            System.IO.File.AppendAllText(File, line);
            letters = Math.Max(0, letters) + line.Length;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // It only helps those who make the game.
            letters = MostLetters;
        }
    }
}
