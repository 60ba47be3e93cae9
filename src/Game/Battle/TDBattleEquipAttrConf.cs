using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What a new piece of equipment of a level is like.</summary>
public class TDBattleEquipAttrConf : TableRow<TDBattleEquipAttrConf>
{
    public int level { get; private set; }
    public int str { get; private set; }
    public int sta { get; private set; }
    public int dex { get; private set; }
    /// <summary>Up to this share more or less.</summary>
    public float strVaryRatio { get; private set; }
    public float staVaryRatio { get; private set; }
    public float dexVaryRatio { get; private set; }
    /// <summary>Chest pieces for a piece of each quality.</summary>
    public int sellPrice1 { get; private set; }
    public int sellPrice2 { get; private set; }
    public int sellPrice3 { get; private set; }
    public int sellPrice4 { get; private set; }
    public int sellPrice5 { get; private set; }
    public int sellPrice6 { get; private set; }
}

public class TDBattleEquipAttrConfTable : Table<TDBattleEquipAttrConf>
{
    static readonly View<Dictionary<int, TDBattleEquipAttrConf>> m_DictLvlAttr = new(rows => rows.FirstBy(row => row.level));

    public static Dictionary<int, TDBattleEquipAttrConf> GetLvlAttrDict() => m_DictLvlAttr.Value;
    public static TDBattleEquipAttrConf? GetLevelAttrConf(int level) => GetLvlAttrDict().GetValueOrDefault(level);
}
