using System;

namespace Tolvane;

public delegate void AdShowResultDelegate(bool isShowSuccess, bool isRewardSuccess, bool isClickAd, string rewardID);

/// <summary>Plays one ad over the whole screen.</summary>
public static class AdDisplayer
{
    /// <summary>Shows the ad of a request and answers it. Without one, showing fails.</summary>
    internal static Action<AdDisplayerBuilder>? Open;

    static AdDisplayer() => Quillmar.Engine.Statics.OnReset(() => Open = null);

    public static AdDisplayerBuilder Builder() => new();
}

/// <summary>The request for an ad.</summary>
public sealed class AdDisplayerBuilder
{
    public string placementID { get; private set; } = "";
    public AdShowResultDelegate? onAdShowResultCallback { get; private set; }
    public string adTag { get; private set; } = "";

    public AdDisplayerBuilder SetPlacementID(string id)
    {
        placementID = id;
        return this;
    }

    public AdDisplayerBuilder SetOnAdShowResultCallback(AdShowResultDelegate callback)
    {
        onAdShowResultCallback = callback;
        return this;
    }

    /// <summary>False if there is no such placement; then the callback never comes.</summary>
    public bool Show(string tag)
    {
        if (AdsMgr.S.GetAdPlacement(placementID) == null)
        {
            Log.e("Invalid First AD PlacementID.");
            return false;
        }
        adTag = tag;
        if (AdDisplayer.Open != null)
            AdDisplayer.Open(this);
        else
            onAdShowResultCallback?.Invoke(false, false, false, "");
        return true;
    }
}
