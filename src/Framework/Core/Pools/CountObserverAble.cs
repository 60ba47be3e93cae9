namespace Tolvane;

public interface CountObserverAble
{
    /// <summary>How many objects lie in the pool.</summary>
    int currentCount { get; }
}
