using Tolvane;

namespace Quillmar.Game;

/// <summary>What leads to a review level of the furniture town.</summary>
public class TDFurnitureReviewConf : TableRow<TDFurnitureReviewConf>
{
    const long OutOfReach = 99999999999999;

    public string exp { get; private set; } = "";
    /// <summary>Gems for reaching it.</summary>
    public int gemPrice { get; private set; }

    public long needExp { get; private set; }

    public override void Reset() => needExp = long.TryParse(exp, out var need) ? need : OutOfReach;
}

public class TDFurnitureReviewConfTable : Table<TDFurnitureReviewConf>;
