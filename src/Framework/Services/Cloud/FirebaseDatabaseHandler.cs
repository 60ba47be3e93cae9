/*
 * Gives out references to places in one dictionary held in memory, where the path is the key.
 * References to the same path therefore see each other's writes, and a transaction reads and
 * writes through such a reference before reporting to one of two callbacks.
 */
using System;
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Tolvane;

/// <summary>A place in the database. Its content lasts as long as the game runs.</summary>
public sealed class CloudReference(string path, Dictionary<string, object?> content)
{
    public string Path => path;

    public object? Value
    {
        // A path that was never written reads as null, just like one that holds null.
        get => content.GetValueOrDefault(path);
        set => content[path] = value;
    }
}

public sealed class FirebaseDatabaseHandler(bool enabled) : AbstractFirebaseFuncHandler(enabled)
{
    readonly Dictionary<string, object?> content = [];
    CloudReference? m_RootRefer;

    public CloudReference GetRootRefer() => m_RootRefer ??= GetDataRefer("");
    public CloudReference GetDataRefer(string path) => new(path, content);

    /// <param name="change">Gets the old value and answers the new one.</param>
    public void RequestDataTransaction(string path, Func<object?, object?> change, Action<Task<object?>>? onSuccess,
        Action<Task<object?>>? onFail)
    {
        var place = GetDataRefer(path);
        // The assignment is also the task's result, so onSuccess finds the new value there. A
        // change that adds 1 and takes null as 0 gives 1 on a fresh path, then 2.
        LocalService.CloudDatabase.Ask("RunTransaction", () => place.Value = change(place.Value), path).ContinueWithOnMainThread(task =>
        {
            if (task.Problem() is { } problem)
            {
                onFail?.Invoke(task);
                Log.e(problem);
                return;
            }
            onSuccess?.Invoke(task);
            Log.i("Transaction complete.");
        });
    }
}
