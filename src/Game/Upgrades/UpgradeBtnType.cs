namespace Quillmar.Game;

/// <summary>How the next level is paid: with what the player has, or with an ad. Beyond the last one, not at all.</summary>
public enum UpgradeBtnType { Item, Ad, Max }
