using Tolvane;

namespace Quillmar.Game;

/// <summary>The experience that a <see cref="MapExpType"/> is worth.</summary>
public class TDMapStarConst : TableRow<TDMapStarConst>
{
    public string enumType { get; private set; } = "";
    public int exp { get; private set; }
}

public class TDMapStarConstTable : Table<TDMapStarConst>;
