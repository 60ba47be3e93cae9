using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// What a button asks for, where that changes under the player's finger. Whoever buys level after level must not start an ad
/// because his money has run out: the other offer counts from a press on that began when he could read it.
/// </summary>
public sealed class PriceOrAd
{
    const double ReadSeconds = 1;

    bool isAd;
    double since = double.NegativeInfinity;

    /// <summary>Whenever the button is brought up to date.</summary>
    public void Show(bool forAd)
    {
        if (forAd == isAd)
            return;
        (isAd, since) = (forAd, Clock.RealNow);
    }

    /// <summary>The finger came down for what the button shows.</summary>
    public bool IsMeant => Touches.Pointer.StartTime >= since + ReadSeconds;
}
