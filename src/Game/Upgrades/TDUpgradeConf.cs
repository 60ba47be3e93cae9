using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>An upgrade. Its levels stand in the table of its kind.</summary>
public class TDUpgradeConf : TableRow<TDUpgradeConf>
{
    /// <summary>Shown as it stands.</summary>
    public string des { get; private set; } = "";
    /// <summary>The full name of the class that runs it.</summary>
    public string handler { get; private set; } = "";
    public string bindUpgradeIds { get; private set; } = "";
    public string upgradeIcon { get; private set; } = "";
    /// <summary>Above 0: after a free upgrade by ad there is a pause before the next one.</summary>
    public int commonAdUpgrade { get; private set; }
    /// <summary>Map experience for each level.</summary>
    public int upgradeExp { get; private set; }
    /// <summary>What it develops: 1 machines, 2 workers, 3 managers, 0 nothing.</summary>
    public int upgradeType { get; private set; }

    /// <summary>These rise with it, for nothing.</summary>
    public List<int> lstBindUpIds { get; private set; } = [];

    public override void Reset() => lstBindUpIds = Helper.String2ListInt(bindUpgradeIds, ";");
}

public class TDUpgradeConfTable : Table<TDUpgradeConf>;
