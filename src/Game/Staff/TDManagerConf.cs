using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A manager, by the id of the building that he manages.</summary>
public class TDManagerConf : TableRow<TDManagerConf>
{
    /// <summary>Kinds of <see cref="bonusType"/>.</summary>
    public const int MoreIncome = 1, FasterProduction = 2;

    /// <summary>The key of a translated text.</summary>
    public string name { get; private set; } = "";
    public string mgrIcon { get; private set; } = "";
    public string mgrPrefab { get; private set; } = "";
    public string buildIcon { get; private set; } = "";
    /// <summary>The line under which he is listed, from 1.</summary>
    public int prodLineId { get; private set; }
    /// <summary>The key of the building's translated name.</summary>
    public string buildDes { get; private set; } = "";
    public int bonusType { get; private set; }
}

public class TDManagerConfTable : Table<TDManagerConf>
{
    static readonly View<Dictionary<int, List<TDManagerConf>>> m_DictConfByLineId = new(rows => rows.ListsBy(row => row.prodLineId));

    public static Dictionary<int, List<TDManagerConf>> GetConfDict() => m_DictConfByLineId.Value;
    public static List<TDManagerConf>? GetConfDictByLineId(int lineId) => GetConfDict().GetValueOrDefault(lineId);

    /// <summary>For everybody, whatever the player's group.</summary>
    public static TDTableMetaData GetABMetaData() => GetVariant("_Test");
}
