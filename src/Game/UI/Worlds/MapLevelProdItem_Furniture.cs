/*
 * Works out what the furniture world earns in a minute from its slowest stage: factories, trucks
 * or customers. CalcProd replaces the base calculation but uses the base's tests for open
 * factories, their seconds and its income text.
 */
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

    public override void CalcProd()
    {
        var (supply, town) = (TDFurnitureSupplyTable.GetData(Maps.GetAgreementLevel()), TDTownTable.GetData(WorldInfoMgr.data.furnitureTownData.level));
        m_ObjRoot.SetActive(supply != null && town != null && Maps.IsMapUnlocked(m_MapId));
        if (supply == null || town == null || !m_ObjRoot.IsSelfActive)
            return;
        // Rates add up, not times: factories of 10 s and 15 s make 1/10 + 1/15 = 1/6 a second.
        // Unknown times are 0 and must go before the division.
        var made = (TDFactoryConfTable.GetLineConfs(m_ProdLineId) ?? []).Where(IsOpen).Select(SecondsOf).Where(seconds => seconds > 0).Sum(seconds => 1 / seconds);
        // Seconds for one piece, so the largest wins: 6, 12 and 8 give 12, and a price of 100 then
        // earns 500 a minute. Without a working factory the other two decide.
        var slowest = MathF.Max(made > 0 ? 1 / made : 0, MathF.Max((float)supply.carFreequency / supply.carCapacity, (float)town.customerFreequency / town.customerCount));
        ShowIncome((long)(supply.basicPrice / slowest * 60), ItemTypeEnum.Crystal);
        m_TxtTrackInterval.Text = TDLanguageTable.GetFormat("Map_areainfo_supply", Stressed(supply.carFreequency), Stressed(supply.carCapacity), $"(8) {Stressed(supply.basicPrice)}");
    }
}
