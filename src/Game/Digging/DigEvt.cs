namespace Quillmar.Game;

/// <summary>The digging game's keys on the event bus.</summary>
public enum DigEvt
{
    /// <summary>Floor that opens (int). From DigGameMgr.</summary>
    OnDigLevelChange = 99999,
    /// <summary>Depth (float). From DiggerHead.</summary>
    OnDigDistanceUpdate,
    /// <summary>Energy (int). From DiggerHead.</summary>
    OnDigEnergyChange,
    /// <summary>Stones (int): of this visit from DigGameMgr, all from DigData.</summary>
    OnDigMineUpdate,
    /// <summary>From DiggerHead.</summary>
    OnDigHeadModeChange,
    /// <summary>Seconds until energy comes back; 0 if there is all of it (int). From DigData.</summary>
    OnDigEnergyTick,
    /// <summary>Energy that was given (int). From DigData to DiggerHead.</summary>
    OnDigEnergyForceUpdate,
    /// <summary>From DigUpgradePanel: the player has bought a better one.</summary>
    OnDigToolChange,
}
