namespace Tolvane;

/// <summary>The names of the events that the framework reports.</summary>
public static class DataAnalysisDefine
{
    public const string S_AD_NOT_READY = "s_ad_not_ready";
}
