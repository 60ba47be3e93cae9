namespace Tolvane;

/// <summary>What is reported about the last paid showing of a unit.</summary>
public sealed class AdHandlerInfo
{
    public AdInfo? adInfo;
    /// <summary>"reward" or "abandon".</summary>
    public string rewardState = "";
    public string sceneID = "";
    public int adType;

    /// <summary>-1 as long as nothing was paid.</summary>
    public double revenue
    {
        get => adInfo?.Revenue ?? -1;
        set => adInfo = adInfo == null ? null : adInfo with { Revenue = value };
    }
}
