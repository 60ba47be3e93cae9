using System;

namespace Tolvane;

/// <summary>
/// A condition of a guide or a step. It needs a public constructor without parameters and a name in <see cref="GuideMgr"/>.
/// </summary>
public interface ITrigger
{
    /// <summary>As things are now; also asked of a trigger that was never started.</summary>
    bool isReady { get; }

    /// <summary>What its table cell says: texts, and objects of the row's common values.</summary>
    void SetParam(object?[] param);

    /// <summary>Calls the listener whenever its answer may have changed, until it is stopped.</summary>
    void Start(Action<bool, ITrigger> l);
    void Stop();
}
