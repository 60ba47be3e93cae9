namespace Tolvane;

/// <summary>A spot in the game that shows ads.</summary>
[Table("ad_placement")]
public class TDAdPlacement : TableRow<string, TDAdPlacement>
{
    /// <summary>The interface that is shown.</summary>
    public string adInterface0 { get; private set; } = "";
    public string adInterface1 { get; private set; } = "";
    public bool isEnable { get; private set; }
    /// <summary>A spot that is off answers as if its ad had been watched.</summary>
    public bool rewardWhenDisable { get; private set; }
    public int displayPrecent { get; private set; }
    /// <summary>The least number of seconds between two ads; 0 for no limit.</summary>
    public int timeInterval { get; private set; }
    /// <summary>Spots of one number share the time of their last ad; below 0 the spot has its own.</summary>
    public int timeIntervalGroup { get; private set; }
    /// <summary>Seconds to wait for an ad that is not ready.</summary>
    public int maxWaitTime { get; private set; }
}

public class TDAdPlacementTable : Table<string, TDAdPlacement>;
