using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The furniture town earns crystals, as fast as its factories, its timber trucks and its customers allow.</summary>
public class MapLevelProdItem_Furniture : MapLevelProdItem
{
    /// <summary>The first line tells everything about the trucks.</summary>
    [Authored] public Label m_TxtTrackInterval = null!, m_TxtTrackCapacity = null!, m_TxtTrackPrice = null!;
    [Authored] public int m_ProdLineId = 101;

    static TDFurnitureSupply? Supply => TDFurnitureSupplyTable.GetData(Maps.GetAgreementLevel());
    static TDTown? Town => TDTownTable.GetData(WorldInfoMgr.data.furnitureTownData.level);

    /// <summary>Customers choose any open shop.</summary>
    public override long income
    {
        get
        {
            // The chair maker has no lock.
            var open = (TDFactoryConfTable.GetLineConfs(m_ProdLineId) ?? [])
                .FindAll(factory => factory.id == NamedBuildings.ChairMaker || IsOpen(factory));
            if (open.Count == 0 || Supply is not { } supply || Town is not { } town)
                return 0;
            // Before the first visit the machines have no speed yet.
            var made = open.Sum(factory => PiecesOf(factory, SecondsOf(factory)));
            var supplied = (float)supply.carCapacity / supply.carFreequency * open[0].prodItemNum;
            var wanted = (float)town.customerCount / town.customerFreequency;
            return (long)(open.Average(PriceOf) * MathF.Min(wanted, MathF.Min(made, supplied)) * 60);
        }
    }

    public override void CalcProd()
    {
        m_ObjRoot.SetActive(Supply != null && Town != null && Maps.IsMapUnlocked(m_MapId));
        if (Supply is not { } supply || !m_ObjRoot.IsSelfActive)
            return;
        ShowIncome(income, ItemTypeEnum.Crystal);
        var chair = TDFactoryConfTable.GetData(NamedBuildings.ChairMaker) is { } maker ? PriceOf(maker) : 0;
        m_TxtTrackInterval.Text =
            TDLanguageTable.GetFormat("Map_areainfo_supply", Stressed(supply.carFreequency), Stressed(supply.carCapacity),
            $"(8) {Stressed(LongToShortHelper.Long2ShortStr(chair))}");
    }

    /// <summary>As the shop sells it now.</summary>
    long PriceOf(TDFactoryConf factory)
    {
        var price = Maps.GetMapUpgradeData(m_MapId).GetUpgradeItem(TDVehicleConfTable.GetData(factory.sellId)?.incomeUpId ?? 0);
        return FarmMgr.GetFurniturePrice((ItemTypeEnum)factory.prodItemType, price?.GetCurrentLevel() ?? 1);
    }
}
