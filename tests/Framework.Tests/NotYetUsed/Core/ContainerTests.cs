/*
 * Checks a linked list and a search tree by removing elements and reading back what is left. All
 * drains an iterator into a list, which is then compared with the expected order.
 */
using System.Collections.Generic;
using System.Linq;
using Tolvane;

namespace Quillmar.Tests;

public class ContainerTests : GameTest
{
    /// <summary>
    /// Records compare by value, so Number keeps items with the same score apart when one is
    /// removed.
    /// </summary>
    sealed record Item(float SortScore, int Number) : IBinarySearchTreeElement;

    static List<T> All<T>(Iterator<T> iterator)
    {
        var all = new List<T>();
        while (iterator.HasNext)
            all.Add(iterator.Next!);
        return all;
    }

    [Fact]
    public void A_list_loses_only_what_is_removed()
    {
        var list = new SCLinkedList<int>();
        Assert.Empty(All(list.Iterator()));
        Assert.False(list.RemoveAt(0));
        foreach (var number in new[] { 1, 2, 3, 4 })
            list.InsertTail(number);
        list.InsertHead(0);
        Assert.True(list.Remove(0));
        Assert.True(list.Remove(3));
        Assert.False(list.Remove(3));
        Assert.False(list.RemoveAt(3));
        // The list is 1, 2, 4 here, so position 2 removes the tail and position 3 above was out of
        // range.
        Assert.True(list.RemoveAt(2));
        Assert.Equal([1, 2], All(list.Iterator()));
        // A negative position takes the head, which leaves 2 as both head and tail.
        Assert.True(list.RemoveAt(-1));
        Assert.Equal((2, 2, 0), (list.HeadData, list.TailData, list.Query(2)));
    }

    [Fact]
    public void A_tree_stays_in_order_whatever_is_removed()
    {
        // The fixed seed repeats the same run. Sixty items share twenty possible scores, so equal
        // scores are certain; OrderBy is stable, and the tree must likewise keep those in order of
        // insertion.
        var random = new System.Random(3);
        var items = Enumerable.Range(0, 60).Select(i => new Item(random.Next(20), i)).ToList();
        var tree = new SCBinarySearchTree<Item>();
        tree.Insert([.. items]);
        while (items.Count > 0)
        {
            Assert.Equal(items.OrderBy(item => item.SortScore), All(tree.Iterator()));
            var gone = items[random.Next(items.Count)];
            items.Remove(gone);
            tree.Remove(gone);
        }
        Assert.False(tree.Iterator().HasNext);
    }
}
