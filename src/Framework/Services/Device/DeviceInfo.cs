using System;
using System.Globalization;
using System.Runtime.InteropServices;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>What the services may know of the player's computer.</summary>
public static class DeviceInfo
{
    /// <summary>In the form in which the services expect it: where it comes from, then the number itself.</summary>
    public static string GetDeviceID() => "android_" + DeviceInfoHelper.GetUUID();

    /// <summary>Such as "PT", by the computer's language; empty if that names no country.</summary>
    public static string GetCountryCode() =>
        App.Device.Language.Split('-')[1..] is [.., { Length: 2 } country] ? country.ToUpperInvariant() : "";

    /// <summary>In hexadecimal digits: "40005" is 4.5, and "0" is unknown.</summary>
    public static string GetOpenGL() =>
        App.Device.GraphicsVersion is { } version ? (version.Major << 16 | version.Minor).ToString("x", CultureInfo.InvariantCulture) : "0";
}

public static class DeviceInfoHelper
{
    const string IdKey = "device_id";

    /// <summary>There is no number for advertisers.</summary>
    public static string GetIDFA() => "";
    public static bool HasIDFA() => false;

    public static string GetDeviceModel() => $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    /// <summary>Drawn by lot on the first day and kept with the player's settings: it says nothing about him.</summary>
    public static string GetUUID()
    {
        if (!Preferences.Has(IdKey))
        {
            Preferences.Set(IdKey, Guid.NewGuid().ToString("N"));
            SavedGame.Save();
        }
        return Preferences.GetText(IdKey);
    }
}

public static class AndroidDeviceID
{
    /// <summary>A computer has only the one number.</summary>
    public static string GetOpenUdid() => DeviceInfoHelper.GetUUID();
}
