namespace Tolvane;

/// <summary>The kinds of ads, as the tables number them.</summary>
public static class AdType
{
    public const int
        Banner = 0, Interstitial = 1, RewardedVideo = 2, NativeAD = 3, SplashAD = 4, RewardInter = 5,
        MixView = 7, MixFullScreen = 8, MRec = 9;
}
