/*
 * Connects to the Tenjin service and sends custom events to it. Initialisation connects with the
 * block it is given, and each OnApplicationFocus connects again with the one in SDKConfig. Events
 * are dropped until a connection has set m_tjBase, and also while isCustomEvent is off.
 */
namespace Tolvane;

/// <summary>No mask reaches it.</summary>
public sealed class TenjinDataAdapter : AbstractSDKAdapter, IDataAnalysisAdapter
{
    LocalService? m_tjBase;

    public string Platform => "tenjinData";
    public int GetPlatformEnum() => ZOVA.NONE;

    static TenjinConfig Config => SDKConfig.S.dataAnalysisConfig.tenjinConfig;

    protected override bool DoAdapterInit(SDKConfig config, SDKAdapterConfig? adapterConfig) =>
        adapterConfig is TenjinConfig block && Connect(block);

    public void OnApplicationFocus() => Connect(Config);

    bool Connect(TenjinConfig config)
    {
        // Without a key m_tjBase stays as it was, so initialisation fails and events have nowhere
        // to go.
        if (config.apiKey == "")
            return false;
        m_tjBase = LocalService.Tenjin;
        m_tjBase.Call("Connect", new Secret(config.apiKey), config.deeplink == "" ? null : config.deeplink);
        return true;
    }

    public void CustomEvent(string eventID, object? label)
    {
        if (!Config.isCustomEvent)
            return;
        if (label == null)
            m_tjBase?.Call("SendEvent", eventID);
        else
            m_tjBase?.Call("SendEvent", eventID, label.ToString());
    }
}
