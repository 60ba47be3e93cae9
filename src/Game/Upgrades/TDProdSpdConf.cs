/*
 * Gives each level of a production upgrade its cycle time, with table metadata from
 * GetTrialVariant.
 */
using Tolvane;

namespace Quillmar.Game;

public class TDProdSpdConf : UpgradeLevelConf<TDProdSpdConf>
{
    /// <summary>Seconds for each cycle.</summary>
    public float efficiency { get; private set; }
}

public class TDProdSpdConfTable : UpgradeLevelConfTable<TDProdSpdConf>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
