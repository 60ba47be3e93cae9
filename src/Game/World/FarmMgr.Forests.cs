using System.Collections.Generic;

namespace Quillmar.Game;

// Who may fell which tree.
public sealed partial class FarmMgr
{
    const float Farthest = 99999;

    /// <summary>The trees by their forest, in the order in which the forests opened.</summary>
    readonly Dictionary<int, List<TreeCtrller>> m_DictActiveForests = [];
    readonly Dictionary<int, List<int>> m_DictStoreForests = [];
    /// <summary>The tree that each worker is on his way to, by his entity.</summary>
    readonly Dictionary<int, TreeCtrller> m_DictChopDesires = [];

    /// <summary>The first registration stays.</summary>
    public void RegisterForest(int index, List<TreeCtrller> trees) => m_DictActiveForests.TryAdd(index, trees);

    /// <summary>None if the forest is not open.</summary>
    public List<TreeCtrller>? GetAreaTrees(int index) => m_DictActiveForests.GetValueOrDefault(index);

    /// <summary>The forests to which a wood store sends its people. The first registration stays.</summary>
    public void RegisterWoodStore(int index, List<int>? forestIds)
    {
        if (forestIds is { Count: > 0 })
            m_DictStoreForests.TryAdd(index, forestIds);
    }

    /// <summary>The kind of tree that the people of a wood store fell; none while its forests are closed.</summary>
    public int? GetTreeKind(int storeId)
    {
        foreach (var forest in m_DictStoreForests.GetValueOrDefault(storeId) ?? [])
            if (GetAreaTrees(forest) is [var tree, ..])
                return tree.m_TypeIndex;
        return null;
    }

    /// <summary>Nobody else goes to that tree; who has one already keeps it.</summary>
    public void ShowChopDesire(int eId, TreeCtrller tree) => m_DictChopDesires.TryAdd(eId, tree);

    public TreeCtrller? GetRoleChopDesireTree(int eId) => m_DictChopDesires.GetValueOrDefault(eId);

    public void CleanChopDesire(int eId) => m_DictChopDesires.Remove(eId);

    /// <summary>
    /// The tree that a worker of that store should fell next, if there is one: in the first of the store's forests that has
    /// one. A store without forests of its own uses the nearest.
    /// </summary>
    public TreeCtrller? GetNearestAvailableTree(int storeId, Vector3 srcPos)
    {
        if (m_GameMode == RavazeRoveZide.Furniture)
            return null;
        if (!m_DictStoreForests.TryGetValue(storeId, out var forests))
            return NearestTree(NearestForest(srcPos), srcPos);
        foreach (var forest in forests)
            if (NearestTree(GetAreaTrees(forest), srcPos) is { } tree)
                return tree;
        return null;
    }

    List<TreeCtrller>? NearestForest(Vector3 place)
    {
        var (best, nearest) = (Farthest, default(List<TreeCtrller>));
        foreach (var (id, trees) in m_DictActiveForests)
            if (GetAcitveBuilding(id) is { } forest
                && Vector3.Distance(forest.Transform.Position, place) is var distance && distance < best)
                (best, nearest) = (distance, trees);
        return nearest;
    }

    /// <summary>Of two equally near ones, the later one.</summary>
    TreeCtrller? NearestTree(List<TreeCtrller>? trees, Vector3 place)
    {
        var (best, nearest) = (Farthest, default(TreeCtrller));
        for (var i = (trees?.Count ?? 0) - 1; i >= 0; i--)
        {
            var tree = trees![i];
            if (tree.IsTreeChoppable() && Vector3.Distance(tree.Transform.Position, place) is var distance
                && distance < best && !m_DictChopDesires.ContainsValue(tree))
                (best, nearest) = (distance, tree);
        }
        return nearest;
    }

    /// <summary>The world ends.</summary>
    public void CleanForestCache()
    {
        m_DictActiveForests.Clear();
        m_DictStoreForests.Clear();
        m_DictChopDesires.Clear();
    }
}
