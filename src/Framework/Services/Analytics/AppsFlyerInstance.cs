/*
 * Starts the AppsFlyer service and turns its answer about the player's origin into user properties
 * and one event for ThinkingData. StartService sets a timer, Answer then translates the service's
 * outcome into one of the callbacks, and onConversionDataSuccess parses the text, forwards it and
 * stores it. The stored text is what keeps an unchanged answer from being reported at each start.
 * Forward and Find work on m_ConversionDataDictionary, so it has to be filled before they are
 * called.
 */
using System;
using System.Collections.Generic;
using System.Text.Json.Nodes;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Hears from the attribution service where the player came from, and passes it on once.</summary>
public sealed class AppsFlyerInstance : TMonoSingleton<AppsFlyerInstance>
{
    /// <summary>
    /// "empty" is stored in place of a conversion text when the first answer held nothing, and is
    /// sent as the campaign and media source as well.
    /// </summary>
    const string ConversionKey = "s_af_conversionData", None = "empty", ReportName = "s_appsflyer_attribute";
    const float AnswerSeconds = 2;

    /// <summary>The service's names for what the analytics want to know, with another one if the first is missing.</summary>
    static readonly (string Target, bool IsProperty, string Source, string? Otherwise)[] forwarded =
    [
        ("s_af_adset", true, "af_adset", "adset"), ("s_af_adset_id", false, "af_adset_id", "adset_id"),
        ("s_campaign", true, "campaign", null), ("s_campaign_id", false, "campaign_id", null),
        ("s_is_first_launch", false, "is_first_launch", null), ("s_af_ad_type", false, "af_ad_type", null),
        ("s_network", false, "network", null), ("s_match_type", false, "match_type", null), ("s_af_channel", false, "af_channel", null),
        ("s_keyword_match_type", false, "keyword_match_type", null), ("s_ad_id", true, "ad_id", "af_ad_id"), ("s_ad", false, "af_ad", null),
        ("s_af_siteid", false, "af_siteid", null), ("s_cpi", false, "af_cost_value", null),
    ];

    /// <summary>
    /// Replaced as a whole by each answer that can be parsed; an empty answer leaves the former one
    /// in place.
    /// </summary>
    Dictionary<string, object?> m_ConversionDataDictionary = [];

    /// <summary>The numbers of the player's device stay where they are.</summary>
    public void StartService(string appKey, bool isDebugMode)
    {
        LocalService.Appsflyer.Call("Start", new Secret(appKey), App.Identifier, isDebugMode);
        Timer.S.Post2Really(_ => Answer(), AnswerSeconds);
    }

    /// <summary>Nobody comes here through an advertisement.</summary>
    void Answer()
    {
        // The success text has no media_source, so Forward falls back on af_status and sets the
        // source to "organic". Cancelled takes the path of an empty answer.
        switch (LocalService.Appsflyer.Outcome)
        {
            case Outcome.Success: onConversionDataSuccess("""{"af_status":"Organic","is_first_launch":true}"""); break;
            case Outcome.Failure: onConversionDataFail("The service cannot say."); break;
            case Outcome.Cancelled: onConversionDataSuccess(""); break;
        }
    }

    public static bool IsNonOrganicUser() => CustomExtensions.IsAfNonOrganic();

    public void onConversionDataSuccess(string conversionData)
    {
        var stored = Preferences.GetText(ConversionKey);
        // An empty text must not end here, as ProcessEmpty has its own check of what is stored.
        if (!string.IsNullOrEmpty(conversionData) && stored == conversionData)
            return;
        try
        {
            // Null stands for an empty text and for JSON that is no object, such as a list. Broken
            // JSON throws instead and is logged, with nothing stored.
            if (Parse(conversionData) is not { } data)
            {
                ProcessEmpty(stored);
                return;
            }
            m_ConversionDataDictionary = data;
            Forward(conversionData, stored);
            // Not before: what fails is tried again at the next start.
            Preferences.Set(ConversionKey, conversionData);
            SavedGame.Save();
        }
        catch (Exception exception)
        {
            Log.e("onConversionDataSuccess:" + exception.Message);
        }
    }

    static Dictionary<string, object?>? Parse(string text)
    {
        if (string.IsNullOrEmpty(text) || JsonNode.Parse(text) is not JsonObject map)
            return null;
        var values = new Dictionary<string, object?>();
        // Strings lose their quotes, other values become their JSON text, true for instance
        // "true". A JSON null stays null, so that Find can turn to the other name.
        foreach (var (key, value) in map)
            values[key] = value?.ToString();
        return values;
    }

    static void ProcessEmpty(string stored)
    {
        // An answer stored earlier, real or "empty", is worth more than an empty one now and is
        // left alone.
        if (stored != "")
            return;
        Preferences.Set(ConversionKey, None);
        SavedGame.Save();
        SetUserProp("s_campaign", None);
        SetUserProp("s_media_source", None);
    }

    void Forward(string conversionData, string stored)
    {
        var report = DataAnalysisMgr.S.ResetEventMap();
        // A changed answer is reported along with the one it replaces; after an empty first answer
        // that is the word "empty".
        if (stored != "")
            report.AddEventParam("pre_conversion_data", stored);
        report.AddEventParam("s_conversion_data", conversionData);
        // Trimmed and in lower case, so that " Organic" and "organic" count as one source.
        if (Find("media_source", "af_status") is { } source)
            SetUserProp("s_media_source", source.ToString()!.Trim().ToLowerInvariant());
        foreach (var (target, isProperty, name, otherwise) in forwarded)
            if (Find(name, otherwise) is { } value)
            {
                // A property stays with the player, while a parameter belongs to this one report.
                // The flag in the table decides, and names that are not found are left out of
                // both.
                if (isProperty)
                    SetUserProp(target, value);
                else
                    report.AddEventParam(target, value);
            }
        report.CustomEventDic(ReportName, ZOVA.ThinkingData);
    }

    /// <summary>
    /// The second name is tried when the first is missing or null. An empty text counts as found:
    /// af_adset = "" hides a filled adset.
    /// </summary>
    object? Find(string name, string? otherwise) =>
        m_ConversionDataDictionary.GetValueOrDefault(name)
            ?? (otherwise == null ? null : m_ConversionDataDictionary.GetValueOrDefault(otherwise));

    static void SetUserProp(string name, object value) => DataAnalysisMgr.S.SetUserProp(name, ZOVA.ThinkingData, value);

    /// <summary>
    /// Nothing is stored, so a failure does not keep a later answer from being forwarded.
    /// </summary>
    public void onConversionDataFail(string error) =>
        DataAnalysisMgr.S.ResetEventMap().AddEventParam("conversion_fail", error).CustomEventDic(ReportName, ZOVA.ThinkingData);

    public void onAppOpenAttribution(string attributionData) => LocalService.Appsflyer.Call("onAppOpenAttribution", attributionData);
    public void onAppOpenAttributionFailure(string error) => LocalService.Appsflyer.Call("onAppOpenAttributionFailure", error);
    public void onInviteLinkGenerated(string link) { }
    public void onInviteLinkGeneratedFailure(string error) { }

    /// <summary>Only a safe page: the link comes from outside.</summary>
    public void onOpenStoreLinkGenerated(string link)
    {
        if (link.StartsWith("https://", StringComparison.OrdinalIgnoreCase))
            App.Device.OpenLink(link);
        else
            Log.w("Not a link to a safe page.");
    }
}
