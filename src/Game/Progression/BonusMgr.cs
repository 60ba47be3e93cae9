using Tolvane;

namespace Quillmar.Game;

/// <summary>The bonuses that come with time: boosts, drop boxes, free gems and the rented bike.</summary>
public sealed partial class BonusMgr : TSingleton<BonusMgr>
{
    /// <summary>None if the game has no rewards for signing in.</summary>
    public SignItemSO? signItemConf { get; private set; }

    public void Init() { }

    /// <summary>Everything runs faster while boost time is left.</summary>
    public void CheckBoostTime() { }

    /// <summary>For three minutes.</summary>
    public void RentBike() { }

    /// <summary>Puts the player back on his bike.</summary>
    public void CheckBikeState() { }

    /// <summary>Pays the gems that wait in the workshop.</summary>
    public void TakeBonusGemProvided() { }

    /// <summary>The coins of a drop box.</summary>
    public long GetExtraBonus() => 0;

    public long GetUpgradeBonusReward(int[]? upgradeIds = null) => 0;

    /// <summary>The coins for minutes away.</summary>
    public long GetTimeBonus(int minutes) => 0;

    /// <summary>The crystals for minutes away from the furniture town.</summary>
    public long GetFurnitureBonus(int minutes) => 0;

    /// <summary>For half a minute no upgrade is offered for an ad.</summary>
    public void TrySetOverLimitBonusLock() { }

    /// <summary>Upgrades may be offered for an ad.</summary>
    public bool IsPriceInLimitBonus(AbstractUpgradeHandler? handler = null) => true;

    /// <summary>The drop box was taken, or its world ends.</summary>
    public void CleanBox() { }
}
