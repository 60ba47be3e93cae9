namespace Tolvane;

/// <summary>
/// A record of the saved game. Its public fields are stored under their names, except those that begin with m_. Whoever
/// changes one marks the record dirty, and with it the whole save root.
/// </summary>
public abstract class DataDirtyHandler
{
    protected DataDirtyRecorder? m_Recorder;

    public void SetDirtyRecorder(DataDirtyRecorder? recorder) => m_Recorder = recorder;
    public void SetDataDirty() => m_Recorder?.SetIsDirty(true);
    public bool GetIsDataDirty() => m_Recorder?.GetIsDirty() == true;
    public void ResetDataDirty() => m_Recorder?.SetIsDirty(false);

    /// <summary>Takes a record into the same save root. One that is made while the game runs is not saved without it.</summary>
    protected internal T Join<T>(T record) where T : DataDirtyHandler
    {
        record.m_Recorder = m_Recorder ?? record.m_Recorder;
        return record;
    }
}
