/*
 * Sorts elements in a binary search tree that is not rebalanced, so input that is already sorted
 * makes it as deep as a list. Insert and Find choose sides by the same rule, smaller left, equal
 * or greater right; a score must therefore not change while its element is in the tree. Accept and
 * Iterator read it in order.
 */
using System;

namespace Tolvane;

public interface IBinarySearchTreeElement
{
    float SortScore { get; }
}

/// <summary>Keeps its elements in ascending order of their scores; of equal ones, the earlier comes first.</summary>
public class SCBinarySearchTree<T> where T : class, IBinarySearchTreeElement
{
    public delegate void DataVisitor(T data);

    public enum eNodeType { kLeft, kRight, kRoot }

    public sealed class Node(T data)
    {
        public Node? LeftChild, RightChild;

        public T Data { get; } = data;
        public Node? Parent { get; private set; }
        public eNodeType NodeType { get; private set; } = eNodeType.kRoot;
        public float SortScore => Data.SortScore;

        public bool IsLeaf() => LeftChild == null && RightChild == null;

        /// <summary>
        /// Links both ways for a left or right child. With kRoot only the node's own fields change,
        /// and the caller must set m_HeadNode.
        /// </summary>
        public void SetParent(Node? parent, eNodeType nodeType)
        {
            (Parent, NodeType) = (parent, nodeType);
            if (nodeType == eNodeType.kLeft)
                parent!.LeftChild = this;
            else if (nodeType == eNodeType.kRight)
                parent!.RightChild = this;
        }
    }

    sealed class BinarySearchTreeIterator(Node? head) : Iterator<T>
    {
        /// <summary>
        /// Nodes whose left side has been entered but which have not been returned themselves;
        /// m_Current is the subtree to enter next.
        /// </summary>
        readonly SCStack<Node> m_Stack = new();
        Node? m_Current = head;

        public bool HasNext => m_Current != null || !m_Stack.IsEmpty;

        public T? Next
        {
            get
            {
                // Goes down to the smallest element left. With 5 above 3 and 8, it stacks 5 and 3
                // and returns 3, then 5, then 8.
                for (; m_Current != null; m_Current = m_Current.LeftChild)
                    m_Stack.Push(m_Current);
                var node = m_Stack.Pop();
                m_Current = node?.RightChild;
                return node?.Data;
            }
        }
    }

    Node? m_HeadNode;

    public void Insert(T[] dataArray)
    {
        foreach (var data in dataArray ?? throw NullRefused())
            Insert(data);
    }

    public void Insert(T data)
    {
        var node = new Node(data ?? throw NullRefused());
        if (m_HeadNode == null)
        {
            m_HeadNode = node;
            return;
        }
        var parent = m_HeadNode;
        // Side reads the current parent, so it is worked out anew at each level.
        while (Child(parent, Side()) is { } child)
            parent = child;
        node.SetParent(parent, Side());

        eNodeType Side() => parent.SortScore > node.SortScore ? eNodeType.kLeft : eNodeType.kRight;
    }

    static Node? Child(Node node, eNodeType side) => side == eNodeType.kLeft ? node.LeftChild : node.RightChild;

    static NullReferenceException NullRefused() => new("BinarySearchTree Not Support Insert Null Object");

    protected Node? Find(Node? head, T? data)
    {
        // The score only leads the way; Equals decides the match, so elements of equal score are
        // passed on the right.
        var node = data == null ? null : head;
        while (node != null && !node.Data.Equals(data))
            node = data!.SortScore < node.SortScore ? node.LeftChild : node.RightChild;
        return node;
    }

    public void Remove(T? data)
    {
        if (data == null)
            return;
        if (Find(m_HeadNode, data) is not { } node)
        {
            Console.WriteLine("Not Find DeleteNode");
            return;
        }
        // With two children the right one moves up, and the left subtree goes below the smallest
        // node of the right, where all its scores still fit. Removing 5 from above 3 and 8, with 7
        // left of 8, puts 8 in its place and 3 under 7.
        var heir = node.RightChild ?? node.LeftChild;
        if (node.RightChild != null && node.LeftChild != null)
            node.LeftChild.SetParent(GetMinNode(node.RightChild), eNodeType.kLeft);
        if (heir != null)
            heir.SetParent(node.Parent, node.NodeType);
        else if (node.NodeType == eNodeType.kLeft)
            node.Parent!.LeftChild = null;
        else if (node.NodeType == eNodeType.kRight)
            node.Parent!.RightChild = null;
        // A root has no parent link to update, so the head is set here, to null if it was the only
        // node.
        if (node == m_HeadNode)
            m_HeadNode = heir;
    }

    protected static Node GetMinNode(Node head)
    {
        while (head.LeftChild != null)
            head = head.LeftChild;
        return head;
    }

    public void Accept(DataVisitor visitor)
    {
        for (var iterator = Iterator(); iterator.HasNext;)
            visitor(iterator.Next!);
    }

    public Iterator<T> Iterator() => new BinarySearchTreeIterator(m_HeadNode);
}
