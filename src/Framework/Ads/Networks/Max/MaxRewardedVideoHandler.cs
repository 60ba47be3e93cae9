/*
 * Adds clicks, revenue and the reward to the common full-screen handling, and notices a reward
 * that comes after the ad has closed.
 */
namespace Tolvane;

public sealed class MaxRewardedVideoHandler() : MaxFullScreenHandler(new(MaxNetwork.S.RewardedAds, AdType.RewardedVideo, "adv",
    ">>>>> Rewarded ad failed to load with error code: ", ">>>>> Rewarded ad failed to display with error code: ",
    "OnRewardedAdFailedEvent", "OnRewardedAdFailedToDisplayEvent"))
{
    const string LateReward = "AD Error：OnRewardedAdReceivedRewardEvent after AdClose";

    /// <summary>
    /// Volatile because news can come on any thread.
    /// </summary>
    volatile bool m_HasAdClose;

    protected override bool DoShowAd()
    {
        // Reset before the ad is shown, or the last closing would make this reward look late.
        m_HasAdClose = false;
        return base.DoShowAd();
    }

    protected override void OnNewsOfUnit(AdNews news, AdInfo ad, AdError? error)
    {
        if (news == AdNews.Hidden)
            m_HasAdClose = true;
        base.OnNewsOfUnit(news, ad, error);
        switch (news)
        {
            case AdNews.Clicked: HandleOnAdClick(); break;
            case AdNews.RevenuePaid: ReportRevenue(ad, "rewardVideo"); break;
            case AdNews.Rewarded:
                // A late reward is logged and reported as an error, yet still handed on below, so
                // the player gets it.
                if (m_HasAdClose)
                {
                    Log.e(LateReward);
                    AdCallbacks.Post(() => Send("s_ad_error", ("error_info", LateReward)));
                }
                HandleOnAdRewarded();
                Report("adv_reward_success");
                break;
        }
    }
}
