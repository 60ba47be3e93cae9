/*
 * Counts the users of an object: AddRef raises the count, and the SubRef that brings it to exactly
 * zero calls OnZeroRef.
 */
namespace Tolvane;

public interface IRefCounter
{
    int refCount { get; }
    void AddRef();
    void SubRef();
}

public class RefCounter : IRefCounter
{
    int m_RefCount;

    public int refCount => m_RefCount;

    public void AddRef() => m_RefCount++;

    public void SubRef()
    {
        if (--m_RefCount == 0)
            OnZeroRef();
    }

    /// <summary>The last user is gone.</summary>
    protected virtual void OnZeroRef() { }
}
