namespace Quillmar.Game;

/// <summary>The player's character.</summary>
public class PlayerCtrller : RoleWorkerCtrller;
