/*
 * Adds to the levels of an upgrade the damage of a blow; GetABMetaData hands out the trial variant
 * of the table.
 */
using Tolvane;

namespace Quillmar.Game;

public class TDWorkerToolConf : UpgradeLevelConf<TDWorkerToolConf>
{
    /// <summary>Of one blow.</summary>
    public float damage { get; private set; }
}

public class TDWorkerToolConfTable : UpgradeLevelConfTable<TDWorkerToolConf>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
