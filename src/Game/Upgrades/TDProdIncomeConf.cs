/*
 * Gives each level of an income upgrade its income, with table metadata from GetTrialVariant.
 */
using Tolvane;

namespace Quillmar.Game;

public class TDProdIncomeConf : UpgradeLevelConf<TDProdIncomeConf>
{
    public float income { get; private set; }
}

public class TDProdIncomeConfTable : UpgradeLevelConfTable<TDProdIncomeConf>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
