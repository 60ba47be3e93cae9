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

    /// <summary>What the player can buy in his cabin, in the order in which it is shown there.</summary>
    public int[] offered => [packUpId, spdUpId, toolUpId];
    /// <summary>All of them. Every map gives them to the player.</summary>
    public int[] upgrades => [.. offered, incomeUpId];
}

public class TDRoleConfTable : Table<TDRoleConf>;
