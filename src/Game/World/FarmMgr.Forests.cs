using System.Collections.Generic;

namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    /// <summary>The first registration stays.</summary>
    public void RegisterForest(int index, List<TreeCtrller> trees) { }

    /// <summary>None if the forest is not open.</summary>
    public List<TreeCtrller>? GetAreaTrees(int index) => null;

    /// <summary>The forests to which a wood store sends its people.</summary>
    public void RegisterWoodStore(int index, List<int>? forestIds) { }

    /// <summary>Nobody else goes to that tree; who has one already keeps it.</summary>
    public void ShowChopDesire(int eId, TreeCtrller tree) { }

    public TreeCtrller? GetRoleChopDesireTree(int eId) => null;

    public void CleanChopDesire(int eId) { }

    /// <summary>The tree that a worker of that store should fell next, if there is one.</summary>
    public TreeCtrller? GetNearestAvailableTree(int storeId, Vector3 srcPos) => null;

    /// <summary>The world ends.</summary>
    public void CleanForestCache() { }
}
