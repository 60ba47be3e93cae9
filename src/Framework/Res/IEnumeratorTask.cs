using System;
using System.Collections;

namespace Tolvane;

/// <summary>Work over several frames that waits for its turn.</summary>
public interface IEnumeratorTask
{
    /// <summary>The callback must be called once, whatever happens: the next task waits for it.</summary>
    IEnumerator StartIEnumeratorTask(Action finishCallback);
}

public interface IEnumeratorTaskMgr
{
    void PostIEnumeratorTask(IEnumeratorTask? task);
}
