namespace Tolvane;

/// <summary>An item and how many of it.</summary>
public sealed class ItemPair : DataDirtyHandler
{
    /// <summary>The item.</summary>
    public int a;
    /// <summary>How many.</summary>
    public int b;

    public int GetItemID() => a;

    public void SetItemID(int id)
    {
        a = id;
        SetDataDirty();
    }

    public int GetItemCount() => b;
    public bool GetIsEmpty() => b <= 0;
    public void AddItemCount(int count) => SetItemCount(b + count);

    public void SetItemCount(int count)
    {
        b = count;
        SetDataDirty();
    }
}
