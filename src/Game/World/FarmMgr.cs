using Tolvane;

namespace Quillmar.Game;

/// <summary>The world that is being played: its buildings, its maps and what its goods are worth.</summary>
public sealed partial class FarmMgr : TMonoSingleton<FarmMgr>
{
    /// <summary>None if the building is not there or still locked.</summary>
    public BuildingCtrller? GetAcitveBuilding(int buildId) => null;

    /// <summary>What all rewards in coins are counted in; 0 while nothing is sold.</summary>
    public long GetMostValuableItemPrice() => 0;
}
