using Tolvane;

namespace Quillmar.Game;

/// <summary>The upgrades of a role. Row <see cref="Define.PLAYER_ROLE_ID"/> is the player.</summary>
public class TDRoleConf : TableRow<TDRoleConf>
{
    public int packUpId { get; private set; }
    public int spdUpId { get; private set; }
    public int toolUpId { get; private set; }
    public int incomeUpId { get; private set; }
    public string enterIcon { get; private set; } = "";

    /// <summary>All of them. Every map gives them to the player.</summary>
    public int[] upgrades => [packUpId, spdUpId, toolUpId, incomeUpId];
}

public class TDRoleConfTable : Table<TDRoleConf>;
