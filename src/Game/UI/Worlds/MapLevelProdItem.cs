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

    public virtual void CalcProd()
    {
        var income = Maps.IsMapUnlocked(m_MapId) ? Enumerable.Range(0, Lines).Sum(IncomeOf) : 0;
        m_ObjRoot.SetActive(income > 0);
        ShowIncome(income, ItemTypeEnum.Coin);
    }

    protected void ShowIncome(long amount, ItemTypeEnum currency) =>
        m_TxtProd.Text = amount <= 0 ? "" : TDLanguageTable.GetFormat("Map_areainfo_yield", $"({(int)currency}){Stressed($"x{LongToShortHelper.Long2ShortStr(amount)}")}");

    protected static string Stressed(object value) => $"<color=#9D4E2A>{value}</color>";

    /// <summary>Its last open factory sells, and the slowest one sets the pace.</summary>
    long IncomeOf(int line)
    {
        var open = TDFactoryConfTable.GetLineConfs(line)?.FindAll(IsOpen) ?? [];
        if (open.Count == 0)
            return 0;
        var (last, seconds) = (open.MaxBy(factory => factory.id)!, open.Max(SecondsOf));
        if (seconds <= 0 || TDVehicleConfTable.GetData(last.sellId) is not { } truck || Maps.GetMapUpgradeData(m_MapId).GetUpgradeItem(truck.incomeUpId) is not { } income)
            return 0;
        return (long)((float)TDItemPriceUpgradeConfTable.GetBonusPriceByLevel(last.prodItemType, last.prodLineId, income.GetCurrentLevel()) / seconds * 60);
    }

    protected bool IsOpen(TDFactoryConf factory) => Maps.GetMapBuildingData(m_MapId).GetBuildingLockData(factory.id) is { unlocked: > 0 };

    /// <summary>For one product; 0 if that is not known.</summary>
    protected float SecondsOf(TDFactoryConf factory) => Maps.GetMapUpgradeData(m_MapId).GetUpgradeItem(factory.efficiencyUpId)?.GetCurrentValue() ?? 0;
}
