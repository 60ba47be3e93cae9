using System.Collections.Generic;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A stage of the railway and what the things beside its track are worth.</summary>
public class TDRailwayLevelConf : TableRow<TDRailwayLevelConf>
{
    public string mapName { get; private set; } = "";
    /// <summary>Such as "1#0.5|6#2": kinds of items and what one is worth.</summary>
    public string itemValue { get; private set; } = "";
    public string rewards { get; private set; } = "";
    public string rewardsID { get; private set; } = "";
    public string rewardsValue { get; private set; } = "";

    /// <summary>By <see cref="ItemTypeEnum"/>. Coins and lucky coins count in the world's most valuable item price.</summary>
    public Dictionary<int, float> dictItemInfos { get; private set; } = [];
    public List<int> lstLvlUpRewardTypes { get; private set; } = [];
    public List<int> lstLvlUpRewardIds { get; private set; } = [];
    public List<float> lstLvlUpRewardValues { get; private set; } = [];

    public override void Reset()
    {
        dictItemInfos = Decode(itemValue, text => text.Split('|').Select(item => Helper.String2ListFloat(item, "#"))
            .ToDictionary(numbers => (int)numbers[0], numbers => numbers[1]));
        lstLvlUpRewardTypes = Helper.String2ListInt(rewards, "|");
        lstLvlUpRewardIds = Helper.String2ListInt(rewardsID, "|");
        lstLvlUpRewardValues = Helper.String2ListFloat(rewardsValue, "|");
    }
}

public class TDRailwayLevelConfTable : Table<TDRailwayLevelConf>;
