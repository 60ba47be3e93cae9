/*
 * Adds nodes at the front of the list or before a given node, and removes neighbours through
 * Remove. Each insertion keeps the links, the ends and nodeCount in step.
 */
namespace Quillmar.Game;

// Building a track from its front, and taking pieces away around a node.
public sealed partial class RailroadLinkedList
{
    public void AddFirst(RailroadNode node)
    {
        if (first != null)
            (node.next, first.previous) = (first, node);
        // In an empty list the node becomes both ends.
        last ??= node;
        first = node;
        nodeCount++;
    }

    /// <summary>Right before the node.</summary>
    public RailroadNode AddPrevious(RailroadNode node, RailroadNode newNode)
    {
        // Read before the link is overwritten, or Join would tie the new node to itself.
        var before = node.previous;
        (node.previous, newNode.next) = (newNode, node);
        Join(before, newNode);
        if (node == first)
            first = newNode;
        nodeCount++;
        return newNode;
    }

    public void RemoveNext(RailroadNode node)
    {
        if (node.next is { } next)
            Remove(next);
    }

    public void RemovePrevious(RailroadNode node)
    {
        if (node.previous is { } previous)
            Remove(previous);
    }
}
