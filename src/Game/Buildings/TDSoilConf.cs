using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A store of raw material, by the id of its building.</summary>
public class TDSoilConf : TableRow<TDSoilConf>
{
    public int workerCountUpId { get; private set; }
    public int workerPackUpId { get; private set; }
    public int toolUpId { get; private set; }
    /// <summary>Its level is the level of the prices.</summary>
    public int incomeUpId { get; private set; }
    /// <summary>A row of <see cref="TDRoleWorkerConf"/>.</summary>
    public int workerType { get; private set; }
    /// <summary>Also the variant of its goods in the price table.</summary>
    public int prodLineId { get; private set; }
    /// <summary>The building that sells what the line makes.</summary>
    public int sellId { get; private set; }
    public string enterIcon { get; private set; } = "";
}

public class TDSoilConfTable : Table<TDSoilConf>
{
    static readonly View<Dictionary<int, TDSoilConf>> m_DictLineConfs = new(rows => rows.FirstBy(row => row.prodLineId));

    public static Dictionary<int, TDSoilConf> GetDictLineConfs() => m_DictLineConfs.Value;
    public static TDSoilConf? GetLineConf(int id) => GetDictLineConfs().GetValueOrDefault(id);
}
