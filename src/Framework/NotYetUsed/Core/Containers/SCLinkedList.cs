/*
 * Keeps a chain of nodes of which only the head is stored, so work at the head takes constant time
 * while reaching the tail or an index walks the chain. Remove first looks up an index through
 * Query and then unlinks by it. Iterators and visitors go from head to tail over the live nodes,
 * not over a copy.
 */
using System.Collections.Generic;

namespace Tolvane;

/// <summary>A singly linked list.</summary>
public sealed class SCLinkedList<T>
{
    sealed class LinkedListIterator(ListNode<T>? head) : Iterator<T>
    {
        ListNode<T>? next = head;

        public bool HasNext => next != null;

        public T? Next
        {
            get
            {
                // Past the end this gives default, which a stored element may equal too, so
                // HasNext is what tells them apart.
                if (next == null)
                    return default;
                var data = next.Data;
                next = next.Next;
                return data;
            }
        }
    }

    public ListNode<T>? HeadNode { get; private set; }

    public ListNode<T>? TailNode
    {
        get
        {
            var node = HeadNode;
            while (node?.Next != null)
                node = node.Next;
            return node;
        }
    }

    public bool IsEmpty => HeadNode == null;
    public T? HeadData => HeadNode is { } node ? node.Data : default;
    public T? TailData => TailNode is { } node ? node.Data : default;

    public void InsertHead(T data) => HeadNode = new(data) { Next = HeadNode };

    public void InsertTail(T data)
    {
        // Finding the tail walks the whole chain, so filling a list of n this way takes about n²/2
        // steps.
        if (TailNode is { } tail)
            tail.Next = new(data);
        else
            InsertHead(data);
    }

    public void RemoveHead() => HeadNode = HeadNode?.Next;

    /// <summary>Any index below 1 means the head.</summary>
    public bool RemoveAt(int index)
    {
        if (IsEmpty)
            return false;
        if (index <= 0)
        {
            RemoveHead();
            return true;
        }
        var before = HeadNode;
        // Stops at the node before the wanted one. For index 2, the first check leaves 1 and moves
        // on to node 1, the second leaves 0 and ends.
        while (--index > 0 && before != null)
            before = before.Next;
        // The index is at or past the count; an index equal to the count stops on the last node,
        // which has no Next.
        if (before?.Next == null)
            return false;
        before.Next = before.Next.Next;
        return true;
    }

    /// <summary>The first that equals the given one.</summary>
    public bool Remove(T data) => Query(data) is >= 0 and var index && RemoveAt(index);

    /// <summary>The place of the first that equals the given one, or -1.</summary>
    public int Query(T data)
    {
        var index = 0;
        for (var node = HeadNode; node != null; node = node.Next, index++)
            if (EqualityComparer<T>.Default.Equals(node.Data, data))
                return index;
        return -1;
    }

    public Iterator<T> Iterator() => new LinkedListIterator(HeadNode);

    public void Accept(IListVisitor<T> visitor) => Accept(visitor.Visit);

    public void Accept(ListVisitorDelegate<T> visitor)
    {
        for (var node = HeadNode; node != null; node = node.Next)
            visitor(node.Data);
    }
}
