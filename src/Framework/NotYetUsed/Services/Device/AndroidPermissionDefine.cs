/*
 * Holds permission names exactly as Android spells them, since the system compares the whole text.
 * They are constants, which the compiler copies into the code that uses them, so other assemblies
 * must be rebuilt after a change.
 */
namespace Tolvane;

/// <summary>What the game may ask the system for.</summary>
public static class AndroidPermissionDefine
{
    /// <summary>Named after what it was once asked for.</summary>
    public const string STORAGE_PERMISSION = "android.permission.ACCESS_NETWORK_STATE";
    public const string INTERNET = "android.permission.INTERNET";
    public const string ACCESS_WIFI_STATE = "android.permission.ACCESS_WIFI_STATE";
    public const string READ_PHONE_STATE = "android.permission.READ_PHONE_STATE";
    /// <summary>
    /// Access to storage goes by this name and the next; STORAGE_PERMISSION holds the one for the
    /// network state.
    /// </summary>
    public const string READ_EXTERNAL_STORAGE = "android.permission.READ_EXTERNAL_STORAGE";
    public const string WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";
    public const string ACCESS_COARSE_LOCATION = "android.permission.ACCESS_COARSE_LOCATION";
    public const string WAKE_LOCK = "android.permission.WAKE_LOCK";
    public const string REQUEST_INSTALL_PACKAGES = "android.permission.REQUEST_INSTALL_PACKAGES";
}
