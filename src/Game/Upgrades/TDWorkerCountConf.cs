/*
 * Adds to the levels of an upgrade how many workers or trucks it gives; descType picks the
 * wording, and GetABMetaData hands out the trial variant of the table.
 */
using Tolvane;

namespace Quillmar.Game;

public class TDWorkerCountConf : UpgradeLevelConf<TDWorkerCountConf>
{
    public int count { get; private set; }
    /// <summary>0: workers, else trucks.</summary>
    public int descType { get; private set; }
}

public class TDWorkerCountConfTable : UpgradeLevelConfTable<TDWorkerCountConf>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
