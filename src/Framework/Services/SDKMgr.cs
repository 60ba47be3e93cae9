namespace Tolvane;

/// <summary>Starts the outside services.</summary>
public sealed class SDKMgr : TMonoSingleton<SDKMgr>
{
    public void Init() => Log.i("Init[SDKMgr]");

    /// <summary>Once the logo is up and everything is loaded.</summary>
    public void InitAds() => LocalAds.S.Start();
}
