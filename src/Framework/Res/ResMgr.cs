/*
 * Hands out named resources and makes a missing one only on request. Dictionary and list hold the
 * same entries, one for lookup by name, the other for the sweep. SetResMapDirty raises a flag, and
 * OnFrame then drops what has no references left. Loading tasks wait in a queue: each takes a
 * slot, and its end callback frees the slot and starts the next.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Owns all resources that were loaded by name, and lets at most eight of them load at the same time.</summary>
[TMonoSingleton("[Tools]/ResMgr")]
public sealed partial class ResMgr : TMonoSingleton<ResMgr>, IEnumeratorTaskMgr
{
    public const string INNER_RES_BUILDTIME = "eirv_1988520905";
    public const string INNER_RES_PACKAGE = "eirp_1988520905";

    const int m_MaxCoroutineCount = 8;

    readonly Dictionary<string, IRes> m_ResDictionary = [];
    readonly List<IRes> m_ResList = [];
    readonly Queue<IEnumeratorTask> m_IEnumeratorTaskStack = [];
    int m_CurrentCoroutineCount;
    bool m_IsResMapDirty;

    public int totalResCount => m_ResList.Count;
    public TimeDebugger timeDebugger => field ??= new("#Res");

    public void InitResMgr()
    {
        Log.i("Init[ResMgr]");
        ReloadABTable();
    }

    /// <summary>None if there is no such record, or if no record can be made for the name.</summary>
    public IRes? GetRes(string name, bool createNew)
    {
        if (m_ResDictionary.TryGetValue(name, out var res))
            return res;
        if (!createNew || ResFactory.Create(name) is not { } created)
            return null;
        // Both collections change together, here and in RemoveUnusedRes; an entry in the
        // dictionary alone would never be swept.
        m_ResDictionary.Add(name, created);
        m_ResList.Add(created);
        return created;
    }

    public T? GetRes<T>(string name) where T : class, IRes => GetRes(name, false) as T;

    public T? GetAsset<T>(string name) where T : class => GetRes(name, false)?.asset as T;

    /// <summary>Somebody let go of something: the next frame sweeps.</summary>
    public void SetResMapDirty() => m_IsResMapDirty = true;

    protected override void OnFrame()
    {
        if (m_IsResMapDirty)
            RemoveUnusedRes();
    }

    void RemoveUnusedRes()
    {
        // Lowered before the sweep, so that a release caused by the sweep itself can raise it
        // again for the next frame.
        m_IsResMapDirty = false;
        // Backwards, since RemoveAt then moves only entries already visited.
        for (var i = m_ResList.Count - 1; i >= 0; i--)
        {
            var res = m_ResList[i];
            if (res.refCount > 0 || res.resState == eResState.kLoading || !res.ReleaseRes())
                continue;
            m_ResList.RemoveAt(i);
            m_ResDictionary.Remove(res.name);
            res.Recycle2Cache();
        }
    }

    public void PostIEnumeratorTask(IEnumeratorTask? task)
    {
        if (task == null)
            return;
        m_IEnumeratorTaskStack.Enqueue(task);
        TryStartNextTask();
    }

    void TryStartNextTask()
    {
        // With ten tasks posted, eight start and two wait; the first end brings the count to seven
        // and lets the ninth in. A task must call back once when it ends, or its slot stays taken.
        if (m_CurrentCoroutineCount >= m_MaxCoroutineCount || !m_IEnumeratorTaskStack.TryDequeue(out var task))
            return;
        m_CurrentCoroutineCount++;
        StartRoutine(task.StartIEnumeratorTask(() =>
        {
            m_CurrentCoroutineCount--;
            TryStartNextTask();
        }));
    }

    /// <summary>Starts at once, beside the queue.</summary>
    public void PostEnumeratorTask(Func<IEnumerator> task) => PostIEnumerator(task());
    public void PostIEnumerator(IEnumerator routine) => StartRoutine(routine);
}
