/*
 * Last in, first out, with the list's head as the top; Top and Pop give default when it is empty.
 */
namespace Tolvane;

public sealed class SCStack<T>
{
    readonly SCLinkedList<T> m_List = new();

    public bool IsEmpty => m_List.IsEmpty;

    public void Push(T data) => m_List.InsertHead(data);

    public T? Top() => m_List.HeadData;

    public T? Pop()
    {
        var top = Top();
        m_List.RemoveHead();
        return top;
    }
}
