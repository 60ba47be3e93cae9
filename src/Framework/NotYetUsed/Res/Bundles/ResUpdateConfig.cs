namespace Tolvane;

/// <summary>Where newer bundles come from, one by one or as archives. The game ships without such a service.</summary>
public static class ResUpdateConfig
{
    public static string RES_WEB_URL = "", ZIP_WEB_URL = "";

    static ResUpdateConfig() => Quillmar.Engine.Statics.OnReset(() => RES_WEB_URL = ZIP_WEB_URL = "");
}
