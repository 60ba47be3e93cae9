using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A factory, by the id of its building.</summary>
public class TDFactoryConf : TableRow<TDFactoryConf>
{
    public int workerPackUpId { get; private set; }
    public int workerCountUpId { get; private set; }
    public int efficiencyUpId { get; private set; }
    public int incomeUpId { get; private set; }
    /// <summary>A row of <see cref="TDRoleWorkerConf"/>.</summary>
    public int workerType { get; private set; }
    /// <summary>What it works up, an <see cref="ItemTypeEnum"/>.</summary>
    public int prodRawType { get; private set; }
    /// <summary>What it makes, an <see cref="ItemTypeEnum"/>.</summary>
    public int prodItemType { get; private set; }
    /// <summary>Also the variant of its products in the price table.</summary>
    public int prodLineId { get; private set; }
    /// <summary>The building that sells the products.</summary>
    public int sellId { get; private set; }
    /// <summary>Products of each cycle.</summary>
    public int prodItemNum { get; private set; }
    public string enterIcon { get; private set; } = "";
}

public class TDFactoryConfTable : Table<TDFactoryConf>
{
    static readonly View<Dictionary<int, List<TDFactoryConf>>> m_DictLineConfs = new(rows => rows.ListsBy(row => row.prodLineId));

    public static Dictionary<int, List<TDFactoryConf>> GetDictLineConfs() => m_DictLineConfs.Value;
    public static List<TDFactoryConf>? GetLineConfs(int lineId) => GetDictLineConfs().GetValueOrDefault(lineId);
}
