using Quillmar.Engine;

namespace Tolvane;

public delegate void AdShowResultDelegate(bool isShowSuccess, bool isRewardSuccess, bool isClickAd, string rewardID);

/// <summary>The request for an ad.</summary>
public sealed class AdDisplayerBuilder
{
    string m_PlacementID = "";

    public string rewardID { get; private set; } = "";
    public AdShowResultDelegate? onAdShowResultCallback { get; private set; }
    /// <summary>However short ago the last ad was.</summary>
    public bool forceShow { get; private set; }
    /// <summary>Where in the game it was asked for.</summary>
    public string adTag { get; private set; } = "";

    public TDAdPlacement? placementData => AdsMgr.S.GetAdPlacement(m_PlacementID)?.data;

    public AdDisplayerBuilder SetPlacementID(string id)
    {
        m_PlacementID = id;
        return this;
    }

    public AdDisplayerBuilder SetRewardID(string id)
    {
        rewardID = id;
        return this;
    }

    public AdDisplayerBuilder SetForceShow(bool isForced)
    {
        forceShow = isForced;
        return this;
    }

    public AdDisplayerBuilder SetOnAdShowResultCallback(AdShowResultDelegate callback)
    {
        onAdShowResultCallback = callback;
        return this;
    }

    public int GetAdInterfaceCount() => 2;

    public string? GetAdInterfaceName(int index) => index switch
    {
        0 => placementData?.adInterface0,
        1 => placementData?.adInterface1,
        _ => null,
    };

    /// <summary>False if there is no such placement; then the callback never comes. Else it comes once, in a later frame.</summary>
    public bool Show(string tag)
    {
        if (string.IsNullOrEmpty(GetAdInterfaceName(0)))
        {
            Log.e("Invalid First AD PlacementID.");
            return false;
        }
        adTag = tag;
        // Two taps within a frame want one ad.
        if (UIMgr.S.IsPanelWanted(SDKUI.AdDisplayer) || LocalAds.S.Refuses())
        {
            MainThread.Post(() => onAdShowResultCallback?.Invoke(false, false, false, rewardID));
            return true;
        }
        AdsMgr.S.GetAdInterfaceByPlacementID(m_PlacementID, 0)?.adSceneId = tag;
        UIMgr.S.OpenTopPanel(SDKUI.AdDisplayer, null, this);
        return true;
    }
}
