using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Tests;

/// <summary>
/// Listens in every test: what an event carries has to fit the line on its <see cref="EventID"/>. Those whom it concerns pass over
/// a wrong order in silence.
/// </summary>
static partial class EventLines
{
    /// <summary>The types that each event carries; a "?" marks those that may be missing.</summary>
    static readonly Dictionary<EventID, string[]> lines = Read();

    /// <summary>What each event carried last when it was right: thousands are sent a second.</summary>
    static readonly Dictionary<int, Type[]> known = [];

    /// <summary>A line, and the key below it.</summary>
    [GeneratedRegex(@"<summary>(?<line>((?!</summary>).)*)</summary>\s*(?<key>\w+),", RegexOptions.Singleline)]
    private static partial Regex Line();

    [GeneratedRegex(@"(?<=\()\w+\??(?=\))")]
    private static partial Regex Argument();

    static Dictionary<EventID, string[]> Read()
    {
        using var source = new StreamReader(typeof(EventLines).Assembly.GetManifestResourceStream("EventID.cs")!);
        return Line().Matches(source.ReadToEnd()).ToDictionary(line => Enum.Parse<EventID>(line.Groups["key"].Value),
            line => Argument().Matches(line.Groups["line"].Value).Select(argument => argument.Value).ToArray());
    }

    [ModuleInitializer]
    internal static void Listen()
    {
        // Made before, the bus is emptied before as well.
        _ = EventSystem.S;
        Statics.OnReset(static () =>
        {
            foreach (var key in Enum.GetValues<EventID>())
                EventSystem.S.Register(key, Check);
        });
    }

    static void Check(int key, params object[] args)
    {
        if (IsKnown(key, args))
            return;
        if (!lines.TryGetValue((EventID)key, out var types))
            Log.e($"{(EventID)key} is sent: write on it in EventID.cs what it carries and who sends it");
        else if (!Fits(args, types))
            Log.e($"{(EventID)key} carries ({string.Join(", ", types)}) as EventID.cs says, but was sent with "
                + $"({string.Join(", ", args.Select(arg => NameOf(arg.GetType())))})");
        else
            known[key] = Array.ConvertAll(args, static arg => arg.GetType());
    }

    static bool IsKnown(int key, object[] args)
    {
        if (!known.TryGetValue(key, out var types) || types.Length != args.Length)
            return false;
        for (var i = 0; i < types.Length; i++)
            if (args[i].GetType() != types[i])
                return false;
        return true;
    }

    static bool Fits(object[] args, string[] types)
    {
        for (var i = 0; i < types.Length; i++)
            if (i < args.Length ? !Is(args[i].GetType(), types[i].TrimEnd('?')) : !types[i].EndsWith('?'))
                return false;
        return args.Length <= types.Length;
    }

    static bool Is(Type? type, string name) => type != null && (NameOf(type) == name || Is(type.BaseType, name));

    static string NameOf(Type type) => type.Name switch
    {
        "Int32" => "int",
        "Int64" => "long",
        "Single" => "float",
        "Boolean" => "bool",
        "String" => "string",
        var name when name.Contains('`') => name[..name.IndexOf('`')],
        var name => name,
    };
}
