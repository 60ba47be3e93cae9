/*
 * Keeps full-screen ads in stock, with one AdWaterfall for each network in an array indexed by
 * platformIndex. While the base class builds its handlers, the hooks here make the array, put each
 * new handler into the waterfall of its network and then rebuild the waterfalls. Loading goes
 * through the waterfalls, showing through the list sorted by pay. The shared showing flag goes up
 * in ShowAd and down when the ad closes.
 */
using System.Linq;

namespace Tolvane;

/// <summary>Ads over the whole screen, loaded before anybody asks for them.</summary>
public class AdFullScreenInterface : AdInterface
{
    /// <summary>By the index of their network.</summary>
    AdWaterfall?[]? m_AdWaterfalls;

    protected override bool isFullScreenAd => true;

    /// <summary>
    /// Made once and kept when the handler list is rebuilt, so its length stays the platformCount
    /// of the first call.
    /// </summary>
    protected override void BeforeAdHandlerInit() => m_AdWaterfalls ??= new AdWaterfall?[AdsMgr.S.platformCount];

    protected override void ProcessNewAdHandler(AdHandler handler)
    {
        if (GetAdWaterfall(handler.adAdapter) is { } waterfall)
            waterfall.AddAdHandler(handler);
        else
            Log.e("AD-Not Find Waterfall For handler");
    }

    protected override void AfterAdHandlerInit()
    {
        foreach (var waterfall in m_AdWaterfalls!)
            waterfall?.Rebuild();
    }

    public AdWaterfall? GetAdWaterfall(IAdAdapter? adapter)
    {
        if (adapter == null || m_AdWaterfalls == null)
            return null;
        // A waterfall is made when first asked for; until then its slot is null, which is why the
        // loops here use a null check.
        if (adapter.platformIndex < m_AdWaterfalls.Length)
            return m_AdWaterfalls[adapter.platformIndex] ??= new(this, adapter);
        Log.e("AD-Invalid AdWaterfall Index");
        return null;
    }

    public override void PreLoadAd()
    {
        foreach (var waterfall in m_AdWaterfalls ?? [])
            waterfall?.PreLoadAd();
    }

    public int GetAlreadyLoadCount() => GetHandlerList().Count(static handler => handler.adState == AdState.Loaded);

    /// <summary>How many ads are loaded that pay at least as well.</summary>
    public int CalcualteHandlerSortInLoadedAd(int ecpm) =>
        GetHandlerList().TakeWhile(handler => handler.ecpm >= ecpm).Count(static handler => handler.adState == AdState.Loaded);

    /// <summary>The best paid one that is ready.</summary>
    public override bool ShowAd(string rewardID)
    {
        if (m_IsShowing)
            return false;
        (this.rewardID, m_HasReward) = (rewardID, false);
        // Exists stops at the first unit that really shows, so one that is ready but refuses gives
        // way to the next best paid.
        if (!GetHandlerList().Exists(static handler => handler.isAdReady && handler.ShowAd()))
            return false;
        m_IsShowing = m_IsAnyFullScreenAdShowing = true;
        // The flag just set makes isAdReady false, and this tells the listeners so.
        CheckAdState();
        return true;
    }

    public override void OnAdLoad(TDAdConfig unit)
    {
        base.OnAdLoad(unit);
        CheckAdState();
    }

    protected override void OnAdCloseInner() => m_IsAnyFullScreenAdShowing = false;
}
