using Tolvane;

namespace Quillmar.Game;

/// <summary>Guides to try out, in the columns of <see cref="TDGuide"/>.</summary>
[Table("guide_test")]
public class TDGuideTest : TableRow<TDGuideTest>
{
    public string trigger { get; private set; } = "";
    public string commonParam { get; private set; } = "";
    public int requireGuideId { get; private set; }
    public string jumpTrigger { get; private set; } = "";
}

public class TDGuideTestTable : Table<TDGuideTest>;
