namespace Quillmar.Game;

/// <summary>Fixed numbers that several features share.</summary>
public static partial class Define
{
    /// <summary>The player's role id, the index of his pack and his row among the roles.</summary>
    public const int PLAYER_ROLE_ID = 1;

    /// <summary>Tickets that a manager's levels cost: the first is the hiring, the next the step from level 1 to 2.</summary>
    public static readonly int[] MGR_TICKET_EXPS = [1, 2, 4, 8, 16, 32, 64, 128];
}
