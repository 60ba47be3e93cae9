/*
 * Names the authored resawing line as its source, or null when none is set.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Polishes boards to fine wood.</summary>
public class FactoryBuildingCtrller_Refiner : FactoryBuildingCtrller
{
    [Authored] public FactoryBuildingCtrller? m_Resawing;

    protected override BuildingCtrller? FindSource() => m_Resawing;
}
