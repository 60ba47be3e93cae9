/*
 * Plain rows with a rival's nickname, usrId, stage and level; the table adds no lookup of its own.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>A rival on the duel's list.</summary>
public class TDBattleRankLstConf : TableRow<TDBattleRankLstConf>
{
    public string nickname { get; private set; } = "";
    public int usrId { get; private set; }
    public int stage { get; private set; }
    public int level { get; private set; }
}

public class TDBattleRankLstConfTable : Table<TDBattleRankLstConf>;
