namespace Quillmar.Game;

/// <summary>The track in travel order. Once it is closed, the last node leads to the first.</summary>
public sealed partial class RailroadLinkedList
{
    public RailroadNode? first { get; private set; }
    public RailroadNode? last { get; private set; }
    public int nodeCount { get; private set; }

    public bool IsEmpty() => nodeCount == 0;

    public void AddLast(RailroadNode node)
    {
        if (last != null)
            (node.previous, last.next) = (last, node);
        first ??= node;
        last = node;
        nodeCount++;
    }

    /// <summary>Right behind the node.</summary>
    public RailroadNode AddNext(RailroadNode node, RailroadNode newNode)
    {
        var after = node.next;
        (node.next, newNode.previous) = (newNode, node);
        Join(newNode, after);
        if (node == last)
            last = newNode;
        nodeCount++;
        return newNode;
    }

    /// <summary>Its neighbours join; it keeps its own links.</summary>
    public void Remove(RailroadNode node)
    {
        Join(node.previous, node.next);
        if (node == last)
            last = node.previous;
        if (node == first)
            first = node.next;
        nodeCount--;
    }

    /// <summary>One of the two is missing at an open end.</summary>
    static void Join(RailroadNode? front, RailroadNode? back)
    {
        front?.next = back;
        back?.previous = front;
    }

    /// <summary>Closes the circle.</summary>
    public void CheckCirulation()
    {
        if (first != null && last != null)
            (first.previous, last.next) = (last, first);
    }

    public void Clear() => (first, last, nodeCount) = (null, null, 0);
}
