namespace Tolvane;

/// <summary>The way to the ratings of the shop that the game comes from.</summary>
public sealed class RateMgr : TMonoSingleton<RateMgr>
{
    /// <summary>On computers no shop asks for them.</summary>
    public void RequestReview() => Log.i("There is no shop to rate the game in.");
}
