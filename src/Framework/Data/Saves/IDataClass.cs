namespace Tolvane;

/// <summary>The root of a save: what is stored as one document.</summary>
public abstract class IDataClass : DataDirtyHandler
{
    /// <summary>For a new game.</summary>
    public virtual void InitWithEmptyData() { }

    /// <summary>Each time the root was loaded or made, when its owner already answers it: makes the children that are missing.</summary>
    public virtual void OnDataLoadFinish() { }
}
