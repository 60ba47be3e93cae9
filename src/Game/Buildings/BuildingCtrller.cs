using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A building of the world. It is hidden until the buildings before it are unlocked, then it may have to wait for a star level
/// or be paid for, and from then on it works.
/// </summary>
public class BuildingCtrller : EntityMonoBase
{
    /// <summary>Of the map; it names the building in saves and tables. Without one it cannot be locked, and nobody finds it.</summary>
    [Authored] public int m_BuildingId = -1;
    /// <summary>What is seen while it is for sale. It stays when the building is bought.</summary>
    [Authored] public Transform? m_TrsLockBuild;
    [Authored] public Transform m_TrsActiveBuild = null!;
    /// <summary>What is seen while the player's stars do not suffice.</summary>
    [Authored] public Transform? m_TrsLockedPlayerLv;
    [Authored] public bool m_HasLock;
    /// <summary>Where the player stands to pay: along x and z, from the lock on.</summary>
    [Authored] public Vector2 m_LockSize, m_LockOffset;
    /// <summary>One to three. They shrink while the player pays.</summary>
    [Authored] public List<BuildingLockElem> m_UnlockNeeds = [];
    /// <summary>The star level of the first map; 0 for none.</summary>
    [Authored] public int m_LockPlayerLv;
    [Authored] public TextRenderer? m_TxtPlayerUnlockLv;
    /// <summary>The buildings that must be unlocked first.</summary>
    [Authored] public List<int> m_PreBuildings = [];
    /// <summary>Buying it brings experience for the map's stars.</summary>
    [Authored] public bool m_CanAddExp;

    protected BuildingStateEnum m_State;

    public int buildingId => m_BuildingId;
    public List<int> preBuildings => m_PreBuildings;
    public BuildingStateEnum curState => m_State;
    public bool isUnlock => !m_HasLock;

    /// <summary>Until the building goes.</summary>
    protected void Listen(EventID key, OnEvent handler) { }

    /// <summary>A building that this one waited for is there.</summary>
    public virtual void DoOnPreBuildingActivate() { }

    /// <summary>It begins to work.</summary>
    /// <param name="preload">The world is just being loaded: nobody watches.</param>
    public virtual void DoOnActivate(bool preload) { }

    /// <summary>It appears before the player's eyes.</summary>
    public virtual void DoActiveShow() { }

    /// <summary>The player has bought it.</summary>
    public virtual void DoOnUnlock() { }
}
