namespace Tolvane;

/// <summary>The network promises such ads, and never has one.</summary>
public sealed class MaxRewardedInterHandler : AdFullScreenHandler
{
    protected override bool DoPreLoadAd() => unitID != "";
    protected override bool DoShowAd() => true;
}
