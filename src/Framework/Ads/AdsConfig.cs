namespace Tolvane;

/// <summary>The ad networks.</summary>
public sealed class AdsConfig
{
    public bool isEnable = true;
}
