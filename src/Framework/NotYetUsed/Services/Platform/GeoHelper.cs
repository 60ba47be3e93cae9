using System;
using System.Net;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Where the player is.</summary>
public sealed class GeoData
{
    public string status = "", country = "", countryCode = "";
    /// <summary>The address that was looked up.</summary>
    public string query = "";
}

public static class GeoHelper
{
    static GeoHelper() => Statics.OnReset(() => data = null);

    /// <summary>The last answer.</summary>
    public static GeoData? data { get; private set; }

    /// <summary>Answers none if nobody knows. The computer's own settings tell the country: no address leaves it.</summary>
    public static void Check(Action<GeoData?> callback) =>
        LocalService.Geo.Ask("Check", Here).ContinueWithOnMainThread(task =>
        {
            if (task.Problem() is { } problem)
                Log.e(">>>>>>>>>>>" + problem);
            else
                data = task.Result;
            callback(task.IsCompletedSuccessfully ? task.Result : null);
        });

    static GeoData Here()
    {
        var code = DeviceInfo.GetCountryCode();
        return new()
        {
            status = "success", countryCode = code, query = IPAddress.Loopback.ToString(),
            country = code == "" ? "" : CountryMapConfig.S?.GetCountryInfo(code)?.CountryNameEn ?? code,
        };
    }
}
