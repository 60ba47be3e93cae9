using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// What a button asks for, where that changes under the player's finger. Whoever buys level after level must not start an ad
/// because his money has run out. A tap counts if it, or the row that it belongs to, began when the offer could be read.
/// </summary>
public sealed class PriceOrAd
{
    const double SecondsForAd = 1, SecondsForPrice = 0.5;

    bool isAd;
    double since = double.NegativeInfinity;

    /// <summary>Whenever the button is brought up to date.</summary>
    public void Show(bool forAd)
    {
        if (forAd == isAd)
            return;
        (isAd, since) = (forAd, Clock.UnscaledNow);
    }

    /// <summary>The tap is one for what the button shows.</summary>
    public bool IsMeant => Touches.Pointer.RowStart >= since + (isAd ? SecondsForAd : SecondsForPrice);
}
