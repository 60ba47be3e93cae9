using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What a world earns in a minute. Worlds that are closed or earn nothing do not show it.</summary>
public class MapLevelProdItem : SceneComponent
{
    const int Lines = 6;

    [Authored] public int m_MapId;
    [Authored] public SceneObject m_ObjRoot = null!;
    [Authored] public Label m_TxtProd = null!;

    protected static MapData Maps => WorldInfoMgr.data.mapData;

    /// <summary>In a minute.</summary>
    public virtual long income => Maps.IsMapUnlocked(m_MapId) ? Enumerable.Range(0, Lines).Sum(IncomeOf) : 0;

    public virtual void CalcProd()
    {
        var income = this.income;
        m_ObjRoot.SetActive(income > 0);
        ShowIncome(income, ItemTypeEnum.Coin);
    }

    protected void ShowIncome(long amount, ItemTypeEnum currency) =>
        m_TxtProd.Text = amount <= 0 ? ""
            : TDLanguageTable.GetFormat("Map_areainfo_yield", $"({(int)currency}){Stressed(LongToShortHelper.Long2ShortStr(amount))}");

    protected static string Stressed(object value) => $"<color=#9D4E2A>{value}</color>";

    /// <summary>Its last open factory sells, and the slowest one sets the pace. The logs were paid for when they came in.</summary>
    long IncomeOf(int line)
    {
        var open = TDFactoryConfTable.GetLineConfs(line)?.FindAll(IsOpen) ?? [];
        if (open.Count == 0)
            return 0;
        var (last, seconds) = (open.MaxBy(factory => factory.id)!, open.Max(SecondsOf));
        if (seconds <= 0 || TDVehicleConfTable.GetData(last.sellId) is not { } truck
            || TDSoilConfTable.dataList.Find(yard => yard.sellId == last.sellId) is not { } yard)
            return 0;
        var wood = KindOfWood(open[0].id) ?? last.prodLineId;
        var price = FarmMgr.GetGoodsPrice(m_MapId, (ItemTypeEnum)last.prodItemType, wood, truck.incomeUpId)
            + FarmMgr.GetGoodsPrice(m_MapId, ItemTypeEnum.Wood, wood, yard.incomeUpId);
        return (long)(price * PiecesOf(last, seconds) * 60);
    }

    /// <summary>Each world has its own trees: what most lies at the machine tells. None if nothing does.</summary>
    int? KindOfWood(int factory) =>
        Maps.mapWarehouseData.GetMapWarehouseData(m_MapId).GetHouseDataById(factory)?.Values
            .SelectMany(store => store.lstUnstackItems).GroupBy(item => item.extraIndex).MaxBy(kind => kind.Count())?.Key;

    /// <summary>In a second: something leaves the machine in every half cycle.</summary>
    protected static float PiecesOf(TDFactoryConf factory, float seconds) => 2 * factory.prodItemNum / seconds;

    protected bool IsOpen(TDFactoryConf factory) => Maps.GetMapBuildingData(m_MapId).GetBuildingLockData(factory.id) is { unlocked: > 0 };

    /// <summary>For one product; 0 if that is not known.</summary>
    protected float SecondsOf(TDFactoryConf factory) =>
        Maps.GetMapUpgradeData(m_MapId).GetUpgradeItem(factory.efficiencyUpId)?.GetCurrentValue() ?? 0;
}
