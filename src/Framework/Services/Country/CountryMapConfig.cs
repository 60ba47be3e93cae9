using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

public sealed class CountryInfo
{
    /// <summary>As the service names it.</summary>
    public string CountryId = "";
    /// <summary>0 is unknown.</summary>
    public int Level;
    public string CountryNameCh = "", CountryNameEn = "";
}

/// <summary>Which country belongs to which level, and who is asked for the player's country.</summary>
public sealed class CountryMapConfig
{
    public const string scriptableObjectPath = "Config/CountryMapConfig";

    /// <summary>Answers its caller's country as {"country": ...}. Empty: nobody is asked.</summary>
    public string serviceAddress = "";
    public List<CountryInfo> countryInfos = [];

    public static CountryMapConfig? S
    {
        get
        {
            var config = Assets.Get<CountryMapConfig>(scriptableObjectPath);
            if (config == null)
                Log.e("Can't Find CountryMapConfig");
            return config;
        }
    }

    public CountryInfo? GetCountryInfo(string countryId) => countryInfos.Find(info => info.CountryId == countryId);
    public int GetCountryLevel(string countryId) => GetCountryInfo(countryId)?.Level ?? 0;
}
