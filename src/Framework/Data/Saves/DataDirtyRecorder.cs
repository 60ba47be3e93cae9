namespace Tolvane;

/// <summary>Whether a save root changed since it was written. All records of the root share one.</summary>
public sealed class DataDirtyRecorder
{
    int writtenChanges;

    /// <summary>How often anything has changed.</summary>
    public int Changes { get; private set; }

    public bool GetIsDirty() => Changes != writtenChanges;

    public void SetIsDirty(bool dirty)
    {
        if (dirty)
            Changes++;
        else
            SetWritten(Changes);
    }

    /// <summary>So many of the changes are safe; there may have been more meanwhile.</summary>
    public void SetWritten(int changes) => writtenChanges = changes;
}
