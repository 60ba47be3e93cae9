namespace Tolvane;

/// <summary>The settings of one outside service.</summary>
public class SDKAdapterConfig
{
    public bool isEnable = true, isDebugMode;
    public int priority = 1;

    /// <summary>The class that speaks with the service, by its full name.</summary>
    public virtual string adapterClassName => "";
}
