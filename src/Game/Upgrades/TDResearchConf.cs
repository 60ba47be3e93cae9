using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A project of the research house.</summary>
public class TDResearchConf : TableRow<TDResearchConf>
{
    /// <summary>The key of a translated text.</summary>
    public string name { get; private set; } = "";
    /// <summary>The key of a translated text, whose gap takes the upgrade level.</summary>
    public string des { get; private set; } = "";
    public string level { get; private set; } = "";
    public int upgradeLevel { get; private set; }
    /// <summary>In seconds.</summary>
    public int duration { get; private set; }
    /// <summary>How often it can be made shorter.</summary>
    public int boostLimit { get; private set; }
    /// <summary>By so many seconds each time.</summary>
    public int boostSec { get; private set; }
    /// <summary>An <see cref="ItemTypeEnum"/>.</summary>
    public int costType { get; private set; }
    public int cost { get; private set; }
    public string icon { get; private set; } = "";
    public string preConditionId { get; private set; } = "";
    /// <summary>The building that must be there first.</summary>
    public int preBuildingId { get; private set; }
    public string buildIcon { get; private set; } = "";

    /// <summary>The projects that must be finished first.</summary>
    public List<int> lstPreConditions { get; private set; } = [];

    public override void Reset() => lstPreConditions = Helper.String2ListInt(preConditionId, "|");
}

public class TDResearchConfTable : Table<TDResearchConf>;
