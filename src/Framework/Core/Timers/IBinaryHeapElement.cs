namespace Tolvane;

public interface IBinaryHeapElement
{
    double sortScore { get; }

    /// <summary>Told by the heap whenever the element takes a place.</summary>
    int heapIndex { set; }

    /// <summary>After its score changed, the element asks its heap to put it in order.</summary>
    void RebuildHeap<T>(BinaryHeap<T> heap) where T : class, IBinaryHeapElement;
}
