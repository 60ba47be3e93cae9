using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A line whose stores never grow. It works up what another line makes.</summary>
public abstract class FixedFactoryBuildingCtrller : FactoryBuildingCtrller
{
    /// <summary>That other line, of whatever kind.</summary>
    [Authored] public FactoryBuildingCtrller? m_Canting;

    protected override bool hasFixedStores => true;

    protected override BuildingCtrller? FindSource() => m_Canting;
}

/// <summary>Planes boards as if they were staves.</summary>
public class FactoryBuildingCtrller_Barrel : FixedFactoryBuildingCtrller;

/// <summary>Cuts beams into panels.</summary>
public class FactoryBuildingCtrller_Box : FixedFactoryBuildingCtrller;

/// <summary>Chops peeled logs into blocks.</summary>
public class FactoryBuildingCtrller_Cube : FixedFactoryBuildingCtrller;

/// <summary>Cuts beams into boards.</summary>
public class FactoryBuildingCtrller_Resawing : FixedFactoryBuildingCtrller;
