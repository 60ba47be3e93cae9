using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>More ways to deal with the <see cref="Clones"/> of templates.</summary>
public static class PoolPackageExtensions
{
    /// <summary>Gives back this clone and all others of its template. What is no clone is destroyed.</summary>
    public static void DespawnAllByPool(SceneComponent? clone)
    {
        if (clone == null || Clones.GiveBackAll(clone.Object))
            return;
        Log.w("{0} was not spawned from any pool", clone);
        clone.Object.Destroy();
    }

    /// <summary>The same, but what is no clone stays.</summary>
    public static void DespawnAllByPool(SceneObject? clone)
    {
        if (clone != null)
            Clones.GiveBackAll(clone);
    }

    /// <summary>Lets go of the pools from which nothing is in use.</summary>
    public static void RecycleUnusedPools() => Clones.ForgetUnused();

    /// <summary>So many elements at random; none comes twice before all have come.</summary>
    public static List<T>? GetRandomItemList<T>(List<T>? lst, int count)
    {
        if (lst is not { Count: > 0 } || count <= 0)
        {
            Log.e("不满足条件");
            return null;
        }
        var (left, drawn) = (Enumerable.Range(0, lst.Count).ToList(), new List<T>());
        while (drawn.Count < count)
        {
            var index = RandomHelper.Range(0, left.Count > 0 ? left.Count : lst.Count);
            drawn.Add(lst[left.Count > 0 ? left[index] : index]);
            if (left.Count > 0)
                left.RemoveAt(index);
        }
        return drawn;
    }
}
