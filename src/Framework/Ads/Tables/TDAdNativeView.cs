namespace Tolvane;

/// <summary>What the ads of a mixed interface look like.</summary>
[Table("ad_native_view")]
public class TDAdNativeView : TableRow<string, TDAdNativeView>
{
    public string layoutName { get; private set; } = "";
    /// <summary>"Pixel", or "Ratio" for a share of the screen.</summary>
    public string widthType { get; private set; } = "";
    public float width { get; private set; }
    /// <summary>The parts that can be clicked, such as "title|icon".</summary>
    public string interactiveArea { get; private set; } = "";
    public string heightType { get; private set; } = "";
    public float height { get; private set; }
}

public class TDAdNativeViewTable : Table<string, TDAdNativeView>;
