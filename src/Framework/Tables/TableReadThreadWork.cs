using System;
using System.Collections.Generic;
using System.Threading;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Reads a batch of tables, one after the other, on a thread of its own. A table that fails does not keep the others.</summary>
public sealed class TableReadThreadWork
{
    static int s_Running;

    readonly Queue<TDTableMetaData> m_RequestFilePathQueue = [];
    volatile int m_FinishedCount;
    volatile bool m_IsDone;

    static TableReadThreadWork() => Statics.WaitFor(() => SpinWait.SpinUntil(() => Volatile.Read(ref s_Running) == 0));

    public int readMaxCount { get; private set; }
    public int finishedCount => m_FinishedCount;

    /// <summary>Everything the tables have read can be seen now.</summary>
    public bool IsDone => m_IsDone;

    /// <summary>Only before the start.</summary>
    public void AddJob(string tableName, DTableOnParse? onParse)
    {
        if (onParse != null)
            m_RequestFilePathQueue.Enqueue(new(onParse, tableName));
    }

    public void Start()
    {
        readMaxCount = m_RequestFilePathQueue.Count;
        Interlocked.Increment(ref s_Running);
        var thread = new Thread(Work) { IsBackground = true, Name = "Tables" };
        thread.Start();
        // So that each run is the same.
        if (Assets.IsImmediate)
            thread.Join();
    }

    void Work()
    {
        while (m_RequestFilePathQueue.TryDequeue(out var table))
        {
            ReadSync(table.onParse!, table.tableName);
            m_FinishedCount++;
        }
        m_IsDone = true;
        Interlocked.Decrement(ref s_Running);
    }

    /// <summary>Reads one table at once, on this thread.</summary>
    public static void ReadSync(DTableOnParse onParse, string fileName)
    {
        try
        {
            if (FileMgr.S.ReadSync(TableHelper.GetTableFilePath(fileName)) is { } fileData)
                onParse(fileData);
        }
        catch (Exception exception)
        {
            Log.e("Parse table error TD" + fileName);
            Log.e(exception);
        }
    }
}
