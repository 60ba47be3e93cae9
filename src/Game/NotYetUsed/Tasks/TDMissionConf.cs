/*
 * Describes a mission as a table row, with its event, target, reward and movement hints, and
 * declares the table type for such rows.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Private setters let outside code read a row but not change it. Texts start empty rather than
/// null.
/// </summary>
public class TDMissionConf : TableRow<TDMissionConf>
{
    public string handler { get; private set; } = "";
    public string eventId { get; private set; } = "";
    public string eventPara { get; private set; } = "";
    public int target { get; private set; }
    public string missionDes { get; private set; } = "";
    public int rewardType { get; private set; }
    public int rewardNum { get; private set; }
    public string rewardDes { get; private set; } = "";
    public string moveTargetPos { get; private set; } = "";
    public bool autoMove { get; private set; }
    public bool needArrow { get; private set; }
    public bool needManArrow { get; private set; }
}

public class TDMissionConfTable : Table<TDMissionConf>;
