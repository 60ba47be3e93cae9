/*
 * Defines how an outside service is started and ranked, with a base class that keeps the settings
 * and leaves the start to DoAdapterInit.
 */
namespace Tolvane;

/// <summary>Speaks with one outside service.</summary>
public interface ISDKAdapter
{
    int GetPriorityScore() => 0;

    /// <summary>Starts the service. False: it cannot be used.</summary>
    bool InitWithConfig(SDKConfig config, SDKAdapterConfig? adapterConfig);
}

public abstract class AbstractSDKAdapter : ISDKAdapter
{
    protected SDKAdapterConfig? m_AdapterConfig;

    public virtual int GetPriorityScore() => m_AdapterConfig?.priority ?? 0;

    public virtual bool InitWithConfig(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        // Stored first, so that DoAdapterInit can already read the field and the priority.
        m_AdapterConfig = adapterConfig;
        return DoAdapterInit(config, adapterConfig);
    }

    protected virtual bool DoAdapterInit(SDKConfig config, SDKAdapterConfig? adapterConfig) => true;
}
