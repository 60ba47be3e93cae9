using Quillmar.Engine;

namespace Tolvane;

/// <summary>Which outside services the game uses, and how.</summary>
public sealed class SDKConfig
{
    static SDKConfig? s_Instance;

    public AdsConfig adsConfig = new();

    static SDKConfig() => Statics.OnReset(() => s_Instance = null);

    public static SDKConfig S => s_Instance ??= new();
}
