/*
 * Two ways to walk a collection: pulling elements or being handed them.
 */
namespace Tolvane;

public interface Iterator<out T>
{
    bool HasNext { get; }

    /// <summary>Reading it moves on.</summary>
    T? Next { get; }
}

public interface IListVisitor<in T>
{
    void Visit(T data);
}

public delegate void ListVisitorDelegate<in T>(T data);
