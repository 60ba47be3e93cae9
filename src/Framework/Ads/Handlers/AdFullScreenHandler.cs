/*
 * Guards full-screen units by state: a load starts only on a free unit, and the network is asked
 * to show only when an ad is loaded.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A unit whose ads take the whole screen.</summary>
public abstract class AdFullScreenHandler : AdHandler
{
    protected override int failedWaitDuration => AdInterface.AD_FAILED_WAIT_DURATION;
    protected override int failedWaitAddOffset => AdInterface.AD_FAILED_ADD_OFFSET;

    /// <summary>
    /// Asked again while Showing, it answers true without a second request.
    /// </summary>
    public override bool ShowAd() => m_AdState == AdState.Loaded ? Show() : m_AdState == AdState.Showing;

    public override bool PreLoadAd()
    {
        if (!Load())
            return false;
        Log.i("AD-PreLoadAd:{0} - Time:{1}", adConfig.id, Clock.RealNow);
        return true;
    }
}
