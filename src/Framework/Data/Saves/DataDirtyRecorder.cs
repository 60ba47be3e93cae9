namespace Tolvane;

/// <summary>Whether a save root changed since it was written. All records of the root share one.</summary>
public sealed class DataDirtyRecorder
{
    bool m_IsDirty;

    public void SetIsDirty(bool dirty) => m_IsDirty = dirty;
    public bool GetIsDirty() => m_IsDirty;
}
