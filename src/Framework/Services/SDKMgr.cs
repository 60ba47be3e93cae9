namespace Tolvane;

/// <summary>Starts the outside services.</summary>
public sealed class SDKMgr : TMonoSingleton<SDKMgr>
{
    public void Init() => Log.i("Init[SDKMgr]");

    /// <summary>Once the logo is up and everything is loaded.</summary>
    public void InitAds()
    {
        AdsMgr.S.Init();
        AdsMgr.S.InitAllAdData();
        AdsMgr.S.PreloadAllAd();
    }
}
