using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A building of the world.</summary>
public class BuildingCtrller : EntityMonoBase
{
    /// <summary>Of the map; it names the building in saves and tables.</summary>
    [Authored] public int m_BuildingId = -1;
    /// <summary>The buildings that must be unlocked first.</summary>
    [Authored] public List<int> m_PreBuildings = [];

    public int buildingId => m_BuildingId;
    public List<int> preBuildings => m_PreBuildings;

    /// <summary>A building that this one waited for is there.</summary>
    public virtual void DoOnPreBuildingActivate() { }

    /// <param name="preload">The world is just being loaded: nobody watches.</param>
    public virtual void DoOnActivate(bool preload) { }
}
