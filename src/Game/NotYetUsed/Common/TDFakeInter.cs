using Tolvane;

namespace Quillmar.Game;

/// <summary>How often an ad may come between, by the minutes played.</summary>
public class TDFakeInter : TableRow<TDFakeInter>
{
    public int range { get; private set; }
    public int cd { get; private set; }
    public int rate { get; private set; }
    public int delay { get; private set; }
}

public class TDFakeInterTable : Table<TDFakeInter>;
