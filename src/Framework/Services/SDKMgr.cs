/*
 * Starts the services in stages. Init sets up analysis at once and posts the social and Firebase
 * part to the main thread, while InitAds is a separate, later call. In between and afterwards,
 * regained focus triggers a retention check once the analysis adapters are ready.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Starts the outside services, one after the other.</summary>
[TMonoSingleton("[SDK]/SDKMgr")]
public sealed class SDKMgr : TMonoSingleton<SDKMgr>
{
    bool m_PermissionChecked;

    public void Init()
    {
        Log.i("Init[SDKMgr]");
        DataAnalysisMgr.S.Init();
        AdValueEvtMgr.S.Init();
        App.FocusChanged += OnFocusChange;
        InitSDKAfterRequestPermission();
    }

    /// <summary>The rest waits until the game itself has started.</summary>
    public void InitSDKAfterRequestPermission()
    {
        if (m_PermissionChecked)
            return;
        // Set before posting, so a second call cannot queue the same work again.
        m_PermissionChecked = true;
        ThreadMgr.S.mainThread.PostAction(static () =>
        {
            SocialMgr.S.Init();
            FacebookSocialAdapter.S.Init();
            DataAnalysisMgr.S.InitSupplement();
            FirebaseMgr.S.Init();
            // Sent after the four calls above, so listeners can count on those having been made.
            EventSystem.S.Send(SDKEventID.OnPemissionCallBack);
            Log.i("Init[SDKMgr] After Permission");
        });
    }

    /// <summary>Once the logo is up and everything is loaded.</summary>
    public void InitAds()
    {
        AdsMgr.S.Init();
        AdsMgr.S.InitAllAdData();
        AdsMgr.S.PreloadAllAd();
        DataAnalysisMgr.S.PushStartApp();
    }

    static void OnFocusChange(bool focusStatus)
    {
        if (focusStatus && DataAnalysisMgr.S.isAdapterInited)
            DataAnalysisMgr.S.CheckRetention(isPauseCheck: true);
    }

    /// <summary>
    /// The event belongs to App, so without this the handler would still run after this object is
    /// gone.
    /// </summary>
    protected override void OnDestroyed() => App.FocusChanged -= OnFocusChange;
}
