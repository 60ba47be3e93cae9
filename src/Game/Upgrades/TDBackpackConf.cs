/*
 * Gives each backpack upgrade level its capacity and kind of description, in a table whose
 * metadata comes from GetTrialVariant.
 */
using Tolvane;

namespace Quillmar.Game;

public class TDBackpackConf : UpgradeLevelConf<TDBackpackConf>
{
    public int capacity { get; private set; }
    /// <summary>0: the player's pack, else a capacity.</summary>
    public int descType { get; private set; }
}

public class TDBackpackConfTable : UpgradeLevelConfTable<TDBackpackConf>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
