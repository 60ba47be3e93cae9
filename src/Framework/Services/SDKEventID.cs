namespace Tolvane;

/// <summary>What the outside services tell on the event bus.</summary>
public enum SDKEventID
{
    SDKEventIDMin = 2000000, OnNoAdModeChange, OnDataAnalysisRegistered,
    OnFBRefreshPlayerInfoEvent, OnFBLoginEvent, OnFBLogoutEvent, OnFBRefreshSelfScoreEvent,
    OnFBRefreshRankScoreEvent, OnFBRefreshFriendEvent, OnFBPostScoreEvent,
    OnFBRetrievePhoto, OnShareImageFinish, OnFBRequestFinsh = 2000022, OnAppWallClosed,
    OnFirebaseReady, OnFirebaseRemoteConfFetched, OnFirebaseAuthCanceled,
    OnFirebaseAuthError, OnFirebaseAuthComplete, OnFirebaseAuthUpdated, OnFirebaseTokenUpdated,
    OnCountryCodeGet, OnSDKConfSuccFetched, OnLibraABAllFetch,
    OnMixViewViewClicked, OnMixViewViewShowed, OnPemissionCallBack, OnAdRevenueStep,
    OnEvtStaticParaDictUpdate = 2000039,
    /// <summary>The player has sat out an ad, and gets its reward as soon as he closes it.</summary>
    OnAdRewardEarned,
}
