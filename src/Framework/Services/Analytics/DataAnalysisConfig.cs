/*
 * Gathers the settings of the analytics services, one block for each, with the keys and switches
 * that service needs. A block also names its adapter class as text, and an adapter such as
 * AppsflyerDataAdapter gets its block as the base type and casts it back. The blocks are created
 * with defaults, so a config that sets none of them still has them all.
 */
using System.Collections.Generic;

namespace Tolvane;

/// <summary>The analytics services.</summary>
public sealed class DataAnalysisConfig
{
    public bool isEnable = true;
    public AppsflyerConfig appsflyerConfig = new();
    public AdjustDataAdapterConfig adjustAdapterConfig = new();
    public FacebookDataConfig facebookConfig = new();
    public FirebaseDataConfig firebaseConfig = new();
    public TalkingDataConfig talkingDataConfig = new();
    public ThinkingDataAnalysisConfig thinkingDataAnalysisConfig = new();
    public TenjinConfig tenjinConfig = new();
    public TTEvtConfig ttEvtConfig = new();
    public RangersConfig rangersConfig = new();
    public EmbedSDKConfig embedsdkConfig = new();
    public GameAnalysisConfig gaConfig = new();
}

public sealed class AppsflyerConfig : SDKAdapterConfig
{
    public string appKey = "";

    /// <summary>
    /// Namespace and class name as plain text: renaming or moving the adapter does not change it,
    /// and the compiler gives no warning. The same holds for the other blocks.
    /// </summary>
    public override string adapterClassName => "Tolvane.AppsflyerDataAdapter";
}

/// <summary>
/// Not sealed, unlike the other blocks, so another config can derive from it.
/// </summary>
public class FacebookDataConfig : SDKAdapterConfig
{
    public override string adapterClassName => "Tolvane.FacebookDataAdapter";
}

/// <summary>Also switches the analytics of the cloud services.</summary>
public sealed class FirebaseDataConfig : SDKAdapterConfig
{
    public override string adapterClassName => "Tolvane.FirebaseDataAdapter";
}

public sealed class TalkingDataConfig : SDKAdapterConfig
{
    public string appId = "";

    public override string adapterClassName => "Tolvane.TalkingDataAdapter";
}

/// <summary>
/// Has no settings of its own; it is there to name the adapter and to carry what the base class
/// holds.
/// </summary>
public sealed class ThinkingDataAnalysisConfig : SDKAdapterConfig
{
    public override string adapterClassName => "Tolvane.ThinkingDataAdapter";
}

public sealed class TenjinConfig : SDKAdapterConfig
{
    public bool isCustomEvent;
    public string apiKey = "", deeplink = "";

    public override string adapterClassName => "Tolvane.TenjinDataAdapter";
}

public sealed class TTEvtConfig : SDKAdapterConfig
{
    public override string adapterClassName => "Tolvane.TTEvtAdapter";
}

public sealed class RangersConfig : SDKAdapterConfig
{
    public string appId = "", channel = "";

    public override string adapterClassName => "Tolvane.RangersAdapter";
}

public sealed class EmbedSDKConfig : SDKAdapterConfig
{
    /// <summary>Also starts the attribution service, with this key.</summary>
    public bool enableAF = true;
    /// <summary>
    /// Separate from appKey in AppsflyerConfig: changing one leaves the other as it is.
    /// </summary>
    public string afAppKey = "";

    public override string adapterClassName => "Tolvane.EmbedSDKAdapter";
}

public sealed class GameAnalysisConfig : SDKAdapterConfig
{
    /// <summary>As the service names them.</summary>
    public Dictionary<string, string>? setting;

    public override string adapterClassName => "Tolvane.GameAnalysisAdapter";
}
