/*
 * Holds one text for each row of the "achievement_type" table.
 */
using Tolvane;

namespace Quillmar.Game;

[Table("achievement_type")]
public class TDAchievementType : TableRow<TDAchievementType>
{
    public string process { get; private set; } = "";
}

public class TDAchievementTypeTable : Table<TDAchievementType>;
