namespace Tolvane;

public sealed class TaurusXAdRewardedVideoHandler() : TaurusXFullScreenHandler(AdType.RewardedVideo)
{
    /// <summary>The object knows best whether it has an ad.</summary>
    public override bool ShowAd() => Show();

    public override string ToString() => "#DunrookRewardVideo:" + adConfig.id;
}
