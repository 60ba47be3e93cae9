/*
 * Holds the settings for Adjust, with defaults for a block that sets nothing. AdjustDataAdapter
 * turns them into the dictionary its service starts with.
 */
namespace Tolvane;

public enum AdjustEnvironment { Sandbox, Production }

/// <summary>
/// Counts from 1, so Suppress is 7; choosing it also switches on allowSuppressLogLevel in the
/// adapter's settings.
/// </summary>
public enum AdjustLogLevel { Verbose = 1, Debug, Info, Warn, Error, Assert, Suppress }

/// <summary>In which part of the world the service keeps what it is told.</summary>
public enum AdjustUrlStrategy { Default, DataResidencyEU, DataResidencyTK, DataResidencyUS, India, China }

/// <summary>What the service is started with.</summary>
public sealed class AdjustDataAdapterConfig : SDKAdapterConfig
{
    public string appToken = "", fbInstallReferrerKey = "";
    public AdjustEnvironment environment;
    public AdjustLogLevel logLevel = AdjustLogLevel.Info;
    public bool eventBuffering, sendInBackground, launchDeferredDeeplink = true, needsCost, coppaCompliant, linkMe;
    public string defaultTracker = "";
    public AdjustUrlStrategy urlStrategy;
    /// <summary>In seconds.</summary>
    public double startDelay;
    /// <summary>
    /// These five belong together: the adapter packs them into a single Secret, in this order.
    /// </summary>
    public long secretId, info1, info2, info3, info4;
    public bool preinstallTracking;
    public string preinstallFilePath = "";
    public bool playStoreKidsApp, iadInfoReading = true, adServicesInfoReading = true, idfaInfoReading = true, skAdNetworkHandling = true;

    /// <summary>
    /// A plain text that the compiler does not check: it must follow when the adapter is renamed or
    /// moved.
    /// </summary>
    public override string adapterClassName => "Tolvane.AdjustDataAdapter";
}
