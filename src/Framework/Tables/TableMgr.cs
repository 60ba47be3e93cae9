using System;
using System.Collections;

namespace Tolvane;

/// <summary>
/// Loads tables while the game goes on. Start the answered steps as a routine; the callback comes on the main thread when
/// all tables are there.
/// </summary>
public sealed class TableMgr : TSingleton<TableMgr>
{
    int m_Loading;

    public bool isLoading => m_Loading > 0;

    /// <summary>From 0 to 1, of the batch that was started last.</summary>
    public float tableReadProgress { get; private set; }

    public IEnumerator PreReadAll(Run? onLoadFinish) => ReadAll(TableConfig.preLoadTableArray, onLoadFinish);

    public IEnumerator ReadAll(TDTableMetaData[] dataArray, Run? onLoadFinish)
    {
        m_Loading++;
        tableReadProgress = 0;
        var work = CreateTableReadJobs(dataArray, null);
        work.Start();
        while (!work.IsDone)
        {
            tableReadProgress = (float)work.finishedCount / Math.Max(1, work.readMaxCount);
            yield return null;
        }
        tableReadProgress = 1;
        m_Loading--;
        onLoadFinish?.Invoke();
    }

    /// <summary>Reads every table again; nobody is told when it is done.</summary>
    public void ReloadAll() => CreateTableReadJobs(TableConfig.preLoadTableArray, TableConfig.delayLoadTableArray).Start();

    public TableReadThreadWork CreateTableReadJobs(TDTableMetaData[]? first, TDTableMetaData[]? second)
    {
        var work = new TableReadThreadWork();
        foreach (var table in (TDTableMetaData[])[.. first ?? [], .. second ?? []])
            work.AddJob(table.tableName, table.onParse);
        return work;
    }
}
