using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Stands in for all ad networks. Its ads are cards with a kind word (<see cref="AdCard"/>): the player pays with a few
/// seconds, and nothing leaves the computer.
/// </summary>
public sealed class LocalAds : TSingleton<LocalAds>
{
    /// <summary>The kinds of ads that it has.</summary>
    const int Interstitial = 1, Rewarded = 2;

    const float LoadSeconds = 1;

    sealed class LocalAd(bool isRewarded) : AdInterface
    {
        /// <summary>From then on the next one can be shown.</summary>
        public double Ready = Clock.UnscaledNow + LoadSeconds;

        public bool IsRewarded => isRewarded;
        public override bool isAdReady => Clock.UnscaledNow >= Ready;
        public override string GetAdNotReadyReason() => "loading";
    }

    int failures;

    /// <summary>The law asks where the player lives. These ads tell nobody anything, so it does not.</summary>
    public bool needsConsent { get; set; }

    /// <summary>Serves all spots that the tables know.</summary>
    public void Start()
    {
        foreach (var unit in TDAdConfigTable.dataList)
            if (unit.adType is Interstitial or Rewarded)
                AdsMgr.S.interfaces.TryAdd(unit.adInterface, new LocalAd(unit.adType == Rewarded));
        foreach (var spot in TDAdPlacementTable.dataList)
            AdsMgr.S.placements.TryAdd(spot.id, (new() { data = spot }, spot.adInterface0));
        AdDisplayer.Open = Show;
    }

    /// <summary>Told what went wrong, if anything did.</summary>
    public void AskForConsent(Action<string?> callback) => MainThread.Post(() => callback(null));

    /// <summary>The next ads cannot be shown.</summary>
    public void FailNext(int count = 1) => failures = count;

    void Show(AdDisplayerBuilder request)
    {
        var placement = AdsMgr.S.GetAdPlacement(request.placementID)!;
        if (failures-- > 0 || !placement.IsTimeShowAble() || AdsMgr.S.GetAdInterfaceByPlacementID(request.placementID, 0) is not LocalAd { isAdReady: true } ad)
        {
            failures = Math.Max(0, failures);
            MainThread.Post(() => request.onAdShowResultCallback?.Invoke(false, false, false, ""));
            return;
        }
        failures = 0;
        placement.RecordShowTime();
        ad.Ready = double.PositiveInfinity;
        UIMgr.S.OpenTopPanel(SDKUI.AdCard, null, ad.IsRewarded, (Action<bool, bool>)((isEarned, isClicked) =>
        {
            ad.Ready = Clock.UnscaledNow + LoadSeconds;
            request.onAdShowResultCallback?.Invoke(true, isEarned, isClicked, "");
        }));
    }
}
