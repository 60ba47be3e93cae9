using System.Collections.Generic;
using System.Linq;

namespace Tolvane;

/// <summary>
/// How a stand-in unit behaves, written behind its id: "reward_a;load=2;fail=nofill:3" takes two seconds to load, and has nothing
/// the first three times. The others are "show=fail:1", "show=silent:1" and "reward=none", "late" or "twice".
/// </summary>
public sealed class LocalAdScript
{
    readonly Dictionary<string, string> options;

    public LocalAdScript(string unitId)
    {
        options = unitId.Split(';').Skip(1).Select(static option => option.Split('=', 2))
            .ToDictionary(static option => option[0], static option => option.Length > 1 ? option[1] : "");
        LoadSeconds = options.TryGetValue("load", out var seconds) ? Helper.String2Float(seconds) : 0.5f;
        Reward = options.GetValueOrDefault("reward", "");
    }

    public float LoadSeconds { get; }
    public string Reward { get; }

    /// <summary>The kind of failure that comes next, if any. Without a count it comes every time.</summary>
    public string? TakeFailure(string option)
    {
        if (options.GetValueOrDefault(option)?.Split(':') is not { } failure)
            return null;
        if (failure.Length > 1)
        {
            var left = Helper.String2Int(failure[1]);
            if (left <= 0)
                return null;
            options[option] = $"{failure[0]}:{left - 1}";
        }
        return failure[0];
    }
}
