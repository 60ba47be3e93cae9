/*
 * Gives typed, read-only access to rows of the "achievement" table; the table class adds nothing
 * of its own to its generic base.
 */
using Tolvane;

namespace Quillmar.Game;

[Table("achievement")]
public class TDAchievement : TableRow<TDAchievement>
{
    public int group { get; private set; }
    public int rewardGold { get; private set; }
    public string describe { get; private set; } = "";
    public int condition1 { get; private set; }
    public int title { get; private set; }
    public int condition2 { get; private set; }
}

public class TDAchievementTable : Table<TDAchievement>;
