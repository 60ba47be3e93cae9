/*
 * Adds a capacity to the levels of an upgrade, which the inherited table lists by upgrade id.
 */
namespace Quillmar.Game;

public class TDWarehouseConf : UpgradeLevelConf<TDWarehouseConf>
{
    public int capacity { get; private set; }
}

public class TDWarehouseConfTable : UpgradeLevelConfTable<TDWarehouseConf>;
