/*
 * Carries one request from its start to success or failure. The loading code reports through
 * Succeed or Fail, which both lead to End, while callers subscribe to Completed or poll IsDone.
 */
using System;
using Quillmar.Engine;

namespace Tolvane;

public enum OperationStatus { None, Succeeded, Failed }

/// <summary>Something that was asked of the assets and arrives in a later frame.</summary>
public sealed class AssetOperation(string address)
{
    Action<AssetOperation>? completed;

    public string Address { get; } = address;
    public OperationStatus Status { get; private set; }
    public bool IsDone => Status != OperationStatus.None;
    public bool IsSuccess => Status == OperationStatus.Succeeded;
    public object? Result { get; private set; }

    /// <summary>Why it failed.</summary>
    public string Problem { get; private set; } = "";

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }

    /// <summary>Whoever comes late is told in the next frame.</summary>
    public event Action<AssetOperation> Completed
    {
        add
        {
            if (IsDone)
                MainThread.Post(() => value(this));
            else
                completed += value;
        }
        remove => completed -= value;
    }

    /// <summary>
    /// The result is stored before End, so listeners already find it there.
    /// </summary>
    internal void Succeed(object? result)
    {
        (Result, Progress) = (result, 1);
        End(OperationStatus.Succeeded);
    }

    internal void Fail(string problem)
    {
        Problem = problem;
        End(OperationStatus.Failed);
    }

    void End(OperationStatus status)
    {
        Status = status;
        // The list is detached before anyone is called and the status is already set, so a
        // listener that subscribes again during the call is posted for later instead of joining
        // this round.
        var listeners = completed;
        completed = null;
        foreach (var listener in listeners?.GetInvocationList() ?? [])
            Guard.Run(() => ((Action<AssetOperation>)listener)(this));
    }
}
