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
