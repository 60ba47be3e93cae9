using System.Collections.Generic;

namespace Tolvane;

/// <summary>Where the network "max" puts what lies over the game.</summary>
public enum MaxViewPosition { TopLeft, TopCenter, TopRight, Centered, CenterLeft, CenterRight, BottomLeft, BottomCenter, BottomRight }

/// <summary>The network "max" as its handlers see it. It is a stand-in: see <see cref="LocalAds"/>.</summary>
public sealed class MaxNetwork : TSingleton<MaxNetwork>
{
    public MaxAds Interstitials { get; } = new(AdType.Interstitial);
    public MaxAds RewardedAds { get; } = new(AdType.RewardedVideo);
    public MaxAds AppOpenAds { get; } = new(AdType.SplashAD);
    public MaxAds Banners { get; } = new(AdType.Banner);
    public MaxAds MRecs { get; } = new(AdType.MRec);
}

/// <summary>All ads of one kind. Whoever listens hears of all units.</summary>
public sealed class MaxAds(int adType)
{
    /// <summary>By <see cref="MaxViewPosition"/>.</summary>
    static readonly Vector2[] places =
        [new(0, 1), new(0.5f, 1), new(1, 1), new(0.5f, 0.5f), new(0, 0.5f), new(1, 0.5f), new(0, 0), new(0.5f, 0), new(1, 0)];

    readonly Dictionary<string, LocalAdUnit> units = [];

    /// <summary>On any thread.</summary>
    public event AdNewsListener? Told;

    LocalAdUnit Unit(string unitId)
    {
        if (units.TryGetValue(unitId, out var unit))
            return unit;
        unit = adType is AdType.Banner or AdType.MRec ? new LocalAdView(unitId, adType) : new LocalAdUnit(unitId, adType);
        unit.Told += (news, ad, error) => Told?.Invoke(news, ad, error);
        return units[unitId] = unit;
    }

    public void Load(string unitId) => Unit(unitId).Load();
    public bool IsReady(string unitId) => Unit(unitId).IsReady;
    public void Show(string unitId) => Unit(unitId).Show();

    LocalAdView View(string unitId) => (LocalAdView)Unit(unitId);

    /// <summary>It loads, and is hidden until it is shown.</summary>
    public void CreateView(string unitId, MaxViewPosition position)
    {
        View(unitId).PlaceAt(new(places[(int)position]));
        Load(unitId);
    }

    public void HideView(string unitId) => View(unitId).Hide();
}
