using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Where the player is.</summary>
public sealed class GeoData
{
    public string status = "", country = "", countryCode = "", query = "";
}

public static class GeoHelper
{
    static GeoHelper() => Statics.OnReset(() => data = null);

    /// <summary>The last answer.</summary>
    public static GeoData? data { get; private set; }

    /// <summary>Answers none if nobody knows. The computer's own settings tell the country: no address leaves it.</summary>
    public static void Check(Action<GeoData?> callback) =>
        LocalService.Geo.Ask("Check", static () => new GeoData { status = "success", countryCode = DeviceInfo.GetCountryCode() })
            .ContinueWithOnMainThread(task =>
        {
            if (task.Problem() is { } problem)
                Log.e(">>>>>>>>>>>" + problem);
            else
                data = task.Result;
            callback(task.IsCompletedSuccessfully ? task.Result : null);
        });
}
