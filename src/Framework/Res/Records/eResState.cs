namespace Tolvane;

public enum eResState : short
{
    /// <summary>Nothing is loaded; a load may start.</summary>
    kWaiting = 0,
    kLoading = 1,
    kReady = 2,
}

/// <summary>What an entry of the catalogue is.</summary>
public enum eResType : short { kAssetBundle, kABAsset, kABScene, kInternal, kNetImageRes, kHotUpdateRes }
