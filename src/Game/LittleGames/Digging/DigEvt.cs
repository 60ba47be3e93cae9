namespace Quillmar.Game;

/// <summary>The digging game's keys on the event bus.</summary>
public enum DigEvt
{
    OnDigLevelChange = 99999, OnDigDistanceUpdate, OnDigEnergyChange, OnDigMineUpdate, OnDigHeadModeChange,
    /// <summary>Seconds until energy comes back; 0 if there is all of it.</summary>
    OnDigEnergyTick,
    OnDigEnergyForceUpdate,
    /// <summary>The player has bought a better one.</summary>
    OnDigToolChange,
}
