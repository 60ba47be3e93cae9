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
}

public class TDRoleConfTable : Table<TDRoleConf>;
