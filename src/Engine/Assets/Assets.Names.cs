using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

public static partial class Assets
{
    static readonly Dictionary<string, List<string>> labels = [];

    /// <summary>
    /// What the asset of that name is; none if there is no such name. If several share it, the wanted kind goes first, then
    /// one that can stand for it.
    /// </summary>
    public static Type? KindOf(string name, Type? wanted = null)
    {
        if (wanted != null && Find(wanted, name) != null)
            return wanted;
        Type? any = null;
        lock (entries)
            foreach (var (kind, known) in entries.Keys)
                if (known == name)
                {
                    if (wanted?.IsAssignableFrom(kind) ?? true)
                        return kind;
                    any ??= kind;
                }
        return any;
    }

    static Entry? FindAny(string name, Type? wanted = null) => KindOf(name, wanted) is { } kind ? Find(kind, name) : null;

    public static bool Has(string name) => KindOf(name) != null;

    /// <summary>Makes it now if need be; none if nobody knows the name.</summary>
    public static object? Get(string name) => FindAny(name)?.Content;

    /// <summary>As the typed one. What arrives may be of another kind, if there is none of the wanted one.</summary>
    public static void Load(string name, Type? wanted, Action<object?> answer)
    {
        var entry = FindAny(name, wanted);
        if (entry is { IsReady: false })
            Workers.Run(() => entry.Content, answer, name);
        else
            MainThread.Post(() => answer(entry?.Content));
    }

    /// <summary>Puts assets into a group that can be loaded together.</summary>
    public static void Label(string label, params ReadOnlySpan<string> names)
    {
        lock (entries)
        {
            if (!labels.TryGetValue(label, out var group))
                labels.Add(label, group = []);
            group.AddRange(names);
        }
    }

    public static string[] NamesLabelled(string label)
    {
        lock (entries)
            return labels.TryGetValue(label, out var group) ? [.. group] : [];
    }
}
