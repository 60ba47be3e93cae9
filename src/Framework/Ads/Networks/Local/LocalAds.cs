using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Stands in for all ad networks. Its ads are cards with a kind word (<see cref="AdCard"/>): the player pays with a few
/// seconds, and nothing leaves the computer.
/// </summary>
public sealed class LocalAds : TSingleton<LocalAds>
{
    readonly Queue<LocalAdUnit> waiting = [];
    LocalAdUnit? shown;
    int failures;

    /// <summary>The law asks where the player lives. These ads tell nobody anything, so it does not.</summary>
    public bool needsConsent { get; set; }

    /// <summary>Told what went wrong, if anything did.</summary>
    public void AskForConsent(Action<string?> callback) => MainThread.Post(() => callback(null));

    /// <summary>The next requests for an ad come to nothing, as they do without a connection.</summary>
    public void FailNext(int count = 1) => failures = count;

    internal bool Refuses()
    {
        if (failures <= 0)
            return false;
        failures--;
        return true;
    }

    /// <summary>Over the whole screen, one after the other.</summary>
    internal void Show(LocalAdUnit unit)
    {
        if (shown != null)
        {
            waiting.Enqueue(unit);
            return;
        }
        shown = unit;
        var isRewarded = unit.Kind is AdType.RewardedVideo or AdType.RewardInter;
        UIMgr.S.OpenTopPanel(SDKUI.AdCard, _ => unit.OnShown(), isRewarded, (Action<AdCard.News>)(news =>
        {
            switch (news)
            {
                case AdCard.News.Clicked: unit.OnClicked(); break;
                case AdCard.News.Earned: unit.OnEarned(); break;
                case AdCard.News.Left or AdCard.News.Taken: OnClosed(unit, news == AdCard.News.Taken); break;
            }
        }));
    }

    void OnClosed(LocalAdUnit unit, bool isEarned)
    {
        shown = null;
        unit.OnClosed(isEarned);
        if (waiting.TryDequeue(out var next))
            // The card itself is still on its way out.
            MainThread.Post(() => Show(next));
    }
}
