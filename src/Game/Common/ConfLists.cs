/*
 * Builds a dictionary from configuration rows by a key that the caller picks, logging a repeated
 * key instead of throwing, so the remaining rows are still indexed.
 */
using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

static class ConfLists
{
    /// <summary>The first of a key stays; later ones are reported.</summary>
    public static Dictionary<TKey, TConf> IndexBy<TKey, TConf>(this List<TConf> confs, Func<TConf, TKey> key) where TKey : notnull
    {
        var index = new Dictionary<TKey, TConf>();
        foreach (var conf in confs)
            if (!index.TryAdd(key(conf), conf))
                Log.e("conf error, there's a same type prod");
        return index;
    }
}
