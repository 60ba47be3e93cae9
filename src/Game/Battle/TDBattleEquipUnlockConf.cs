using Tolvane;

namespace Quillmar.Game;

/// <summary>A part of the equipment and the star level that brings it into the chests.</summary>
public class TDBattleEquipUnlockConf : TableRow<TDBattleEquipUnlockConf>
{
    /// <summary>The key of its translated name.</summary>
    public string comment { get; private set; } = "";
    /// <summary>Counted from 1, so one more than the index of the map.</summary>
    public int mapId { get; private set; }
    /// <summary>The star level that the map must have.</summary>
    public int agreementId { get; private set; }
}

public class TDBattleEquipUnlockConfTable : Table<TDBattleEquipUnlockConf>;
