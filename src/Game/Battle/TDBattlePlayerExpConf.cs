using Tolvane;

namespace Quillmar.Game;

/// <summary>A level of the player in the duels.</summary>
public class TDBattlePlayerExpConf : TableRow<TDBattlePlayerExpConf>
{
    /// <summary>To the next level; 0 or less at the top.</summary>
    public int needExp { get; private set; }
}

public class TDBattlePlayerExpConfTable : Table<TDBattlePlayerExpConf>;
