/*
 * Adds to the common full-screen handling a revenue report when the ad appears, not when
 * RevenuePaid comes, and a log line when it closes.
 */
namespace Tolvane;

/// <summary>A short ad between two tasks.</summary>
public class MaxInterstitialHandler(MaxAds ads) : MaxFullScreenHandler(new(ads, AdType.Interstitial, "adi",
    ">>>>> Interstitial failed to load with error code: ", "Interstitial failed to display with error code: ",
    "OnInterstitialFailedEvent", "InterstitialFailedToDisplayEvent"))
{
    protected override void OnNewsOfUnit(AdNews news, AdInfo ad, AdError? error)
    {
        // The base goes first, so the opening is handled before its revenue is reported.
        base.OnNewsOfUnit(news, ad, error);
        if (news == AdNews.Displayed)
            ReportRevenue(ad, "interstitial");
        else if (news == AdNews.Hidden)
            Log.i(">>>>> Interstitial ad Close event:" + ad.Revenue);
    }
}
