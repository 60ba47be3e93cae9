using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Which outside services the game uses, and how. It ships without keys: whoever runs the game with real services puts his
/// own into the file "Res/config/SDKConfig.json" of the data folder.
/// </summary>
public sealed class SDKConfig
{
    const string Path = "Config/SDKConfig";

    static SDKConfig? s_Instance;

    public string bundleIDIos = "", bundleIDAndroid = App.Identifier, iosAppID = "", channelID = "";
    public FirebaseConfig firebaseConfig = new();
    public DataAnalysisConfig dataAnalysisConfig = new();
    public AdsConfig adsConfig = new();
    public SocialConfig socialConfig = new();

    static SDKConfig() => Statics.OnReset(() => s_Instance = null);

    /// <summary>Always answers one: if the game ships without, the services run on the values above.</summary>
    public static SDKConfig S => s_Instance ??= Load();

    public string bundleID => bundleIDAndroid;

    public static void InitSDKConfig() => Log.i("Init[SDKConfig]");

    static SDKConfig Load()
    {
        var config = Assets.Get<SDKConfig>(Path);
        if (config == null)
            Log.e("Not Find SDK Config, Will Use Default App Config.");
        // What changes while the game runs must not reach others: they get one of their own.
        Assets.Release<SDKConfig>(Path);
        return config ?? new();
    }
}
