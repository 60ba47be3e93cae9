namespace Quillmar.Game;

public class TDTruckIncomeConf : UpgradeLevelConf<TDTruckIncomeConf>
{
    /// <summary>No money, but the variant of the goods whose prices show the gain.</summary>
    public float income { get; private set; }
}

public class TDTruckIncomeConfTable : UpgradeLevelConfTable<TDTruckIncomeConf>;
