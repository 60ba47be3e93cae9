/*
 * Mixes lists and copies stretches of arrays; GetRandomList leaves its source empty, while
 * ShuffleList keeps the same list.
 */
using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Tolvane;

public static partial class CustomExtensions
{
    /// <summary>Moves all elements to a new list, in random order.</summary>
    public static List<T> GetRandomList<T>(this List<T> list)
    {
        var mixed = new List<T>(list.Count);
        while (list.Count > 0)
        {
            var item = list[RandomHelper.Range(0, list.Count)];
            list.Remove(item);
            mixed.Add(item);
        }
        return mixed;
    }

    /// <summary>
    /// The span lies over the list's own storage, so the swaps land in the list itself.
    /// </summary>
    public static void ShuffleList<T>(this List<T> list) => Random.Shared.Shuffle(CollectionsMarshal.AsSpan(list));

    /// <summary>
    /// A copy; it throws if the stretch leaves the array.
    /// </summary>
    public static T[] SubArray<T>(this T[] array, int index, int length) => array[index..(index + length)];
}
