namespace Quillmar.Game;

/// <summary>The sources of map experience; each is the id of a row that says how much.</summary>
public enum MapExpType { UnlockMachine, HireEmp, UpgradeWarehouse, UpgradeEmp, UpgradeMachine, UpstarMachine, UpgradePlayer }

/// <summary>The tracks of the star pass.</summary>
public enum PassportType { Free = 1, Ad, Iap }

public enum MapStarRewardState { Locked = -1, CanGet, Got }

/// <summary>Reward tables name these kinds by their member names.</summary>
public enum SignRewardType { Gem, Coin, MgrTicket, AdTicket }
