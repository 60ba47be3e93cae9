using System;
using System.Collections.Generic;
using System.Text;
using System.Text.RegularExpressions;

namespace Tolvane;

/// <summary>Replaces placeholders such as "&lt;coin&gt;" by values that are asked for when they are needed. One thread at a time.</summary>
public sealed partial class RegexHelper
{
    readonly StringBuilder m_Builder = new();
    readonly Dictionary<string, Func<string>> m_KeyProcess = [];

    [GeneratedRegex("<([^<]*)>")]
    private static partial Regex Placeholder { get; }

    /// <summary>The key is the whole placeholder, brackets included. The first registration of a key stays.</summary>
    public void RegisterKeyProcess(string key, Func<string> process)
    {
        if (!m_KeyProcess.TryAdd(key, process))
            Log.w("Already Register Key Process:" + key);
    }

    public void UnRegisterKeyProcess(string key) => m_KeyProcess.Remove(key);
    public void RemoveAllKeyProcess() => m_KeyProcess.Clear();

    public string? ProcessString(string? rawValue)
    {
        if (rawValue == null)
            return null;
        m_Builder.Clear().Append(rawValue);
        foreach (Match match in Placeholder.Matches(rawValue))
            m_Builder.Replace(match.Value, Key2Value(match.Value));
        return m_Builder.ToString();
    }

    public string Key2Value(string key) => m_KeyProcess.TryGetValue(key, out var process) ? process() : key;
}
