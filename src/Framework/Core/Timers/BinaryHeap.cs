/*
 * A binary heap in an array, for elements that carry their own score and slot. Insert appends an
 * element and lets it rise; RemoveAt fills the gap with the last element and lets that rise or
 * sink. Each move goes through Place, which keeps heapIndex equal to the slot. The heap does not
 * notice a changed score: the caller must then pass the element's heapIndex to RebuildAtIndex.
 */
using System;

namespace Tolvane;

public enum eBinaryHeapSortMode { kMin, kMax }

/// <summary>How an array is inserted: one by one, or at once and then put in order.</summary>
public enum eBinaryHeapBuildMode { kNLog = 1, kN = 2 }

/// <summary>
/// Keeps the element with the smallest (or largest) score on top. Elements know their place, so that one whose score
/// changed can be put in order. Of two equal ones that lie above each other, the earlier one stays on top.
/// </summary>
public class BinaryHeap<T> where T : class, IBinaryHeapElement
{
    const int DefaultSize = 10, LargestSize = 1 << 30;
    const float m_GrowthFactor = 1.6f;

    /// <summary>From slot 1 on; the children of slot i are 2i and 2i + 1.</summary>
    T?[] m_Array;
    /// <summary>
    /// Also the number of elements, since slot 0 stays unused; 0 means empty.
    /// </summary>
    int m_LastChildIndex;
    eBinaryHeapSortMode m_SortMode;

    public BinaryHeap(int minSize, eBinaryHeapSortMode sortMode) => (m_Array, m_SortMode) = (new T?[minSize], sortMode);

    /// <summary>
    /// Three elements ask for 4 slots; null gives 10 slots and an empty heap.
    /// </summary>
    public BinaryHeap(T[]? dataArray, eBinaryHeapSortMode sortMode) : this(dataArray?.Length + 1 ?? DefaultSize, sortMode) =>
        Insert(dataArray ?? [], eBinaryHeapBuildMode.kN);

    public bool HasValue() => m_LastChildIndex > 0;
    public T? Top() => GetElement(1);
    public T? GetElement(int index) => index > 0 && index <= m_LastChildIndex ? m_Array[index] : null;

    public void Clear() => (m_Array, m_LastChildIndex) = (new T?[DefaultSize], 0);

    public void Insert(T element)
    {
        if (element == null)
            throw NullRefused();
        if (++m_LastChildIndex >= m_Array.Length)
            ResizeArray(-1);
        m_Array[m_LastChildIndex] = element;
        ProcolateUp(m_LastChildIndex);
    }

    public void Insert(T[] elements, eBinaryHeapBuildMode buildMode)
    {
        // Checked before anything changes, so a refused array leaves the heap as it was.
        if (elements == null || Array.IndexOf(elements, null) >= 0)
            throw NullRefused();
        if (m_LastChildIndex + elements.Length + 1 >= m_Array.Length)
            ResizeArray(m_LastChildIndex + elements.Length + 1);
        if (buildMode == eBinaryHeapBuildMode.kNLog)
        {
            foreach (var element in elements)
                Insert(element);
            return;
        }
        // Appended without order; the heap is valid again only after the sort below.
        elements.CopyTo(m_Array, m_LastChildIndex + 1);
        m_LastChildIndex += elements.Length;
        SortAsCurrentMode();
    }

    static ArgumentException NullRefused() => new("BinaryHeap Not Support Insert Null Object");

    public T? Pop()
    {
        var top = Top();
        RemoveAt(1);
        return top;
    }

    /// <summary>
    /// An index out of range is ignored, which lets Pop return null on an empty heap. The removed
    /// element keeps its old heapIndex, which no longer points to it.
    /// </summary>
    public void RemoveAt(int index)
    {
        if (index < 1 || index > m_LastChildIndex)
            return;
        var last = m_Array[m_LastChildIndex];
        m_Array[m_LastChildIndex--] = null;
        // The removed element was the last one, so there is no gap to fill.
        if (index > m_LastChildIndex)
            return;
        m_Array[index] = last;
        // The filler may come from another branch, so it can be better than its new parent as well
        // as worse than its children.
        RebuildAtIndex(index);
    }

    public void Sort(eBinaryHeapSortMode sortMode)
    {
        if (m_SortMode == sortMode)
            return;
        m_SortMode = sortMode;
        SortAsCurrentMode();
    }

    void SortAsCurrentMode()
    {
        // Slots above half have no children and only need their index noted: of 5 elements, slots
        // 5, 4 and 3.
        for (var i = m_LastChildIndex; i > m_LastChildIndex / 2; i--)
            m_Array[i]!.heapIndex = i;
        // Goes from the bottom up, because sinking an element needs both subtrees below it in
        // order.
        for (var i = m_LastChildIndex / 2; i >= 1; i--)
            ProcolateDown(i);
    }

    /// <summary>Puts the element in order whose score has changed.</summary>
    public void RebuildAtIndex(int index)
    {
        if (index < 1 || index > m_LastChildIndex)
            return;
        if (index > 1 && IsBetter(m_Array[index]!, m_Array[index / 2]!))
            ProcolateUp(index);
        else
            ProcolateDown(index);
    }

    protected void ProcolateUp(int index)
    {
        // The element is held while worse parents move down, and placed once at the end. With
        // smallest on top, a 1 in slot 5 under 3 (slot 2) and 2 (slot 1) moves 3 to slot 5, 2 to
        // slot 2 and lands in slot 1.
        var element = m_Array[index]!;
        for (; index > 1 && IsBetter(element, m_Array[index / 2]!); index /= 2)
            Place(m_Array[index / 2]!, index);
        Place(element, index);
    }

    protected void ProcolateDown(int index)
    {
        var element = m_Array[index]!;
        while (index * 2 <= m_LastChildIndex)
        {
            var child = index * 2;
            // The first test makes sure that there is a right child. The better child must move
            // up, since it becomes the parent of the other.
            if (child < m_LastChildIndex && IsBetter(m_Array[child + 1]!, m_Array[child]!))
                child++;
            if (!IsBetter(m_Array[child]!, element))
                break;
            Place(m_Array[child]!, index);
            index = child;
        }
        Place(element, index);
    }

    void Place(T element, int index)
    {
        m_Array[index] = element;
        element.heapIndex = index;
    }

    /// <summary>
    /// Strict, so elements with equal scores do not pass each other.
    /// </summary>
    bool IsBetter(T one, T other) =>
        m_SortMode == eBinaryHeapSortMode.kMin ? one.sortScore < other.sortScore : one.sortScore > other.sortScore;

    /// <summary>A negative size: room for more.</summary>
    protected void ResizeArray(int newSize)
    {
        // The fixed 4 helps small arrays, where the factor adds little: 4 slots become 8, 10
        // become 16.
        if (newSize < 0)
            newSize = Math.Max(m_Array.Length + 4, (int)MathF.Round(m_Array.Length * m_GrowthFactor));
        if (newSize > LargestSize)
            throw new InvalidOperationException($"Binary Heap Size really large: {newSize}");
        Array.Resize(ref m_Array, newSize);
    }
}
