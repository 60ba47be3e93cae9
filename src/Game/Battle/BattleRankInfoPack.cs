namespace Quillmar.Game;

/// <summary>An entry of the rank list.</summary>
public sealed class BattleRankInfoPack
{
    public string usrName = "";
    /// <summary>The player's level.</summary>
    public int lvl;
    /// <summary>The duel that he has come to.</summary>
    public int battleLvl;
}
