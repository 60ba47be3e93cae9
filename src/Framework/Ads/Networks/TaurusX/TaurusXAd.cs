using System.Collections.Generic;

namespace Tolvane;

/// <summary>
/// An ad of the network "pellumo": each unit has an object of its own, which fetches the next ad by itself. An ad that cannot
/// be shown ends like any other. It is a stand-in: see <see cref="LocalAds"/>.
/// </summary>
public sealed class TaurusXAd(string unitId, int adType) : LocalAdUnit(unitId, adType)
{
    const float RestSeconds = 10;

    public TaurusXLayout? Layout { get; set; }

    protected override void Tell(AdNews news, AdError? error = null)
    {
        base.Tell(news == AdNews.DisplayFailed ? AdNews.Hidden : news, error);
        if (news is AdNews.DisplayFailed or AdNews.Hidden)
            Load();
        else if (news == AdNews.LoadFailed)
            Timer.S.Post2Really(_ => Load(), RestSeconds);
    }
}

/// <summary>An ad of the same network that lies over a part of the game.</summary>
public sealed class TaurusXAdView(string unitId, int adType) : LocalAdView(unitId, adType)
{
    public TaurusXLayout? Layout { get; set; }
}

/// <summary>The parts of a mixed ad.</summary>
public enum TaurusXElement
{
    Title, SubTitle, Body, Advertiser, CallToAction, Icon, MediaView, AdChoices, RootLayout, Store, Price, RatingBar, RatingText,
}

/// <summary>How the network puts a mixed ad together, and what of it can be clicked.</summary>
public sealed record TaurusXLayout(string Style, IReadOnlyList<TaurusXElement> Clickable)
{
    static readonly Dictionary<string, TaurusXElement> names = new()
    {
        ["title"] = TaurusXElement.Title, ["subtitle"] = TaurusXElement.SubTitle,
        ["body"] = TaurusXElement.Body, ["adv"] = TaurusXElement.Advertiser,
        ["action"] = TaurusXElement.CallToAction,
        ["icon"] = TaurusXElement.Icon, ["media"] = TaurusXElement.MediaView, ["choice"] = TaurusXElement.AdChoices,
        ["root"] = TaurusXElement.RootLayout,
        ["store"] = TaurusXElement.Store, ["price"] = TaurusXElement.Price, ["ratebar"] = TaurusXElement.RatingBar,
        ["ratetext"] = TaurusXElement.RatingText,
    };

    public static TaurusXLayout Of(AdMixAdInterface mixed)
    {
        List<TaurusXElement> clickable = [];
        foreach (var area in mixed.adInteractAreas)
            if (names.TryGetValue(area, out var element))
                clickable.Add(element);
        return new(mixed.adStyle, clickable);
    }
}
