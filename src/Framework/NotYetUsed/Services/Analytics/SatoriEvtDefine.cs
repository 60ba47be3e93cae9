/*
 * Names some event values and counts player actions, so that a caller can send an event once per
 * interval. SetPlayerActionInterval has to register a type first; AddPlayerActionCount then adds
 * to its count and tells when the interval is reached. Intervals and counts share one static
 * dictionary, which a reset empties, so types must be registered again afterwards.
 */
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

public enum StageUnlockType { Coins, Gem, AD }

public enum CommonResultType { Fail, Success }

public enum GameResultType { uncompleted, fail, success }

public enum PageClickType { to_func, to_page }

/// <summary>Counts what the player does, for events that are sent every so many times.</summary>
public static class SatoriEvtDefine
{
    static readonly Dictionary<string, (int Interval, int Count)> m_PlayerActions = [];

    static SatoriEvtDefine() => Statics.OnReset(m_PlayerActions.Clear);

    public static void SetPlayerActionInterval(string type, int interval, bool cleanCount)
    {
        if (m_PlayerActions.TryGetValue(type, out var known))
            Log.w("same type has been set already, will update the interval: " + type);
        // For a new type known is the default tuple, so its count starts at 0 even if cleanCount
        // is false.
        m_PlayerActions[type] = (interval, cleanCount ? 0 : known.Count);
    }

    /// <summary>True when the interval is full; then it begins anew.</summary>
    public static bool AddPlayerActionCount(string type, int count)
    {
        if (Find(type) is not { } action)
            return false;
        // With interval 5 and count 3, adding 4 makes 7: the answer is true and 0 is stored. The
        // surplus of 2 is not carried over.
        var isFull = action.Count + count >= action.Interval;
        m_PlayerActions[type] = action with { Count = isFull ? 0 : action.Count + count };
        return isFull;
    }

    public static int GetActionIntervalFromType(string type) => Find(type)?.Interval ?? 0;

    /// <summary>
    /// Null means an unregistered type, which is logged as an error here for both callers.
    /// </summary>
    static (int Interval, int Count)? Find(string type)
    {
        if (m_PlayerActions.TryGetValue(type, out var action))
            return action;
        Log.e("call SatoriEvt_SetPlayerAction() to set interval first! error type: " + type);
        return null;
    }
}
