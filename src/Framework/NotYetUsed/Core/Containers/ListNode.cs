/*
 * Carries a value and a link to the following node.
 */
namespace Tolvane;

public sealed class ListNode<T>(T data)
{
    public T Data { get; set; } = data;
    public ListNode<T>? Next { get; set; }
}
