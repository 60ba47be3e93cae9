/*
 * Plays one ad unit through its life without a network. Load starts a timer, EndLoading asks the
 * script whether an ad came, and Show hands the unit to LocalAds, which calls back as the card is
 * opened, clicked, earned or closed. Each outcome leaves as news through Told. IsReady links the
 * steps: a good load sets it and Show clears it.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// A unit of a network that is not there: it loads after a moment, and its ad is a card of the game's own. It tells
/// everything later, never inside a call.
/// </summary>
public class LocalAdUnit(string unitId, int adType)
{
    const float LateSeconds = 0.05f;

    /// <summary>By <see cref="AdType"/>.</summary>
    static readonly string[] formats =
    [
        "banner", "interstitial", "rewarded", "native", "app open", "rewarded interstitial", "", "mixed view", "mixed full screen",
        "medium rectangle",
    ];

    readonly LocalAdScript script = new(unitId);
    readonly AdInfo info = new(unitId, "Quillmar", CreativeId: "card", AdFormat: formats[adType], Revenue: adType switch
    {
        AdType.Banner or AdType.MRec or AdType.MixView => 0.0002,
        AdType.RewardedVideo or AdType.RewardInter => 0.01,
        _ => 0.005,
    });

    bool isLoading;

    public event AdNewsListener? Told;

    public string UnitId => unitId;
    public int Kind => adType;
    public bool IsReady { get; private set; }

    protected virtual void Tell(AdNews news, AdError? error = null) => Told?.Invoke(news, info, error);

    public void Load()
    {
        // A call during loading is dropped, so one timer runs and one result is told.
        if (isLoading)
            return;
        isLoading = true;
        Timer.S.Post2Really(_ => EndLoading(), script.LoadSeconds);
    }

    void EndLoading()
    {
        // Cleared before any news goes out, so a listener can call Load again from inside its
        // callback.
        isLoading = false;
        // With "fail=nofill:3" the first three loads end in NoFill; the fourth gets null, which
        // means an ad is there.
        var failure = script.TakeFailure("fail");
        IsReady = failure == null;
        if (IsReady)
            OnLoaded();
        else
            Tell(AdNews.LoadFailed, failure switch
            {
                "nofill" => new(AdErrorCode.NoFill, "No fill"),
                "net" => new(AdErrorCode.NetworkError, "Network error"),
                _ => new(AdErrorCode.Unspecified, failure!),
            });
    }

    protected virtual void OnLoaded() => Tell(AdNews.Loaded);

    /// <summary>An ad is used up, whether it is seen or not.</summary>
    public virtual void Show()
    {
        IsReady = false;
        // "silent" matches no case: the ad is used up and no news follows, so a listener waits in
        // vain.
        switch (script.TakeFailure("show"))
        {
            case null: LocalAds.S.Show(this); break;
            case "fail": MainThread.Post(() => Tell(AdNews.DisplayFailed, new(AdErrorCode.DisplayFailed, "Cannot be shown"))); break;
        }
    }

    internal void OnShown() => Tell(AdNews.Displayed);
    protected internal void OnClicked() => Tell(AdNews.Clicked);

    internal void OnEarned()
    {
        if (script.Reward is "none" or "late")
            return;
        Tell(AdNews.Rewarded);
        if (script.Reward == "twice")
            Tell(AdNews.Rewarded);
    }

    internal void OnClosed(bool isEarned)
    {
        Tell(AdNews.RevenuePaid);
        Tell(AdNews.Hidden);
        // "late" holds the reward back in OnEarned and tells it here, 0.05 seconds after Hidden,
        // to play a network that pays after closing.
        if (isEarned && script.Reward == "late")
            Timer.S.Post2Really(_ => Tell(AdNews.Rewarded), LateSeconds);
    }
}
