/*
 * Finds the level of the player's country by asking a configured service and mapping the answer
 * through CountryMapConfig. The call that starts the download does not wait for it, so callers
 * have to read the level again later. GetCountInfo receives the answer, stores the level and
 * passes it to DataAnalysisMgr.
 */
using System.Text.Json;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// The level of the player's country. The first one who asks starts the look-up, one in each run; until it is answered the level is 0.
/// </summary>
public static class CountryHelper
{
    const string ReportedKey = "UserCountry";

    static int m_CountryLv;
    static bool m_IsDownStart;

    static CountryHelper() => Statics.OnReset(() => (m_CountryLv, m_IsDownStart) = (0, false));

    public static int CountryLv => GetCountryLv();

    public static int GetCountryLv()
    {
        if (!m_IsDownStart)
            Start();
        return m_CountryLv;
    }

    static void Start()
    {
        // Set before the checks, so a missing configuration or an empty address uses up the
        // attempt too; otherwise each read of the level would try again.
        m_IsDownStart = true;
        if (CountryMapConfig.S is not { } config)
            return;
        if (config.serviceAddress == "")
            Log.i("The player's country is not looked up: no service is set.");
        else
            Download.Start(config.serviceAddress, 1 << 16, answer => GetCountInfo(config, answer));
    }

    static void GetCountInfo(CountryMapConfig config, Download answer)
    {
        if (CountryIn(answer.Content) is not { } country)
        {
            Log.i("The player's country is unknown. " + answer.Error);
            return;
        }
        m_CountryLv = config.GetCountryLevel(country);
        // The key is kept in the preferences: the level is worked out in each run, but reported
        // only while the key is absent.
        if (Preferences.Has(ReportedKey))
            return;
        Preferences.Set(ReportedKey, 1);
        DataAnalysisMgr.S.SetUserProp(ReportedKey, ZOVA.ThinkingData, m_CountryLv);
    }

    /// <summary>
    /// Missing content is parsed as an empty array, which throws a JsonException and so ends in
    /// null like malformed text. {"country":"DE"} gives DE; a number instead of the text makes
    /// GetString throw an InvalidOperationException, which is caught as well.
    /// </summary>
    static string? CountryIn(byte[]? content)
    {
        try
        {
            using var json = JsonDocument.Parse(content ?? []);
            return json.RootElement is { ValueKind: JsonValueKind.Object } root
                && root.TryGetProperty("country", out var country) ? country.GetString() : null;
        }
        catch (System.Exception exception) when (exception is JsonException or System.InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>By the computer's language alone.</summary>
    public static bool IsChinaMainland() => I18Mgr.LanguageOf(App.Device.Language) == Language.ChineseSimplified;
}
