/*
 * Holds the fixed names under which events, their parameters and some stored values are known, and
 * a table of what ads earn by language. The names are constants, so the compiler copies their
 * values into the code that uses them, and an assembly built earlier keeps the old text until it
 * is built again. The table is keyed by the share and not by the language, so a lookup has to go
 * through the lists from the highest share down: English stands under 1 and 0.6, Spanish under 0.6
 * and 0.36.
 */
using System.Collections.Generic;

namespace Tolvane;

/// <summary>The names of the events that the framework reports, and of what it remembers for them.</summary>
public static class DataAnalysisDefine
{
    /// <summary>
    /// The values are what the services receive, so a changed one starts a new event there.
    /// S_FIRST_OPEN is also a key in Preferences: with another value, a player of long standing
    /// would look new to ReportFirstOpen.
    /// </summary>
    public const string
        S_START_APP = "s_startapp", S_RETENTION_DAY = "s_retention_day", S_FIRST_OPEN = "s_first_open", S_FPS = "s_fps",
        S_SOUND_STATE = "s_sound_state", S_GUIDE = "s_guide",
        S_SOCIAL_BIND = "s_social_bind", S_PANEL_OPEN = "s_panel_open", S_PANEL_BUTTON = "s_panel_button",
        S_SHOW_AD_BANNER = "s_banner_show", S_CHECK_IN = "s_sign_in",
        PANEL_EVENT = "PanelEvent", SINGLE_PANEL_EVENT = "SinglePanelEvent", CROSS_EXT = "CrossExt", OPEN_MARKET = "OpenMarketRatePage";

    /// <summary>
    /// AF_SDK_VALUE is also the name of a parameter: AppsflyerDataAdapter puts an event's income
    /// under it.
    /// </summary>
    public const string
        AF_SHARE = "af_share", AF_AD_SHOW = "af_ad_view", AF_AD_CLICK = "af_ad_click", AF_GUIDE = "af_tutorial_completion",
        AF_SDK_VALUE = "af_revenue";

    /// <summary>
    /// S_AD_IMP is more than a name: ValueName compares with it to choose the parameter that
    /// carries the value.
    /// </summary>
    public const string
        S_AD_IMP = "s_ad_imp", S_AD_IMP_SHOW = "s_ad_imp_show", S_AD_IMP_END = "s_ad_imp_end", S_AD_ERROR = "s_ad_error",
        S_AD_NOT_READY = "s_ad_not_ready",
        S_AD_REVENUE = "s_ad_revenue", S_INTER_IMP = "s_inter_imp", S_INTER_REVENUE = "s_inter_revenue",
        S_REWARD_VIDEO_IMP = "s_reward_video_imp",
        S_REWARD_VIDEO_REVENUE = "s_rewardvideo_revenue", S_REWARD_INTER_IMP = "s_reward_inter_imp",
        S_REWARD_INTER_REVENUE = "s_rewardinter_revenue",
        S_MIX_VIEW_IMP = "s_mix_view_imp", S_MIX_VIEW_REVENUE = "s_mix_view_revenue", S_MIX_FULL_SCREEN_IMP = "s_mix_full_screen_imp",
        S_MIX_FULL_SCREEN_REVENUE = "s_mix_full_screen_revenue";

    /// <summary>
    /// The spelling "complate" is part of the value that is sent, so correcting it would make it
    /// another event.
    /// </summary>
    public const string
        EVENTID_STARTLEVEL = "Event_StartLevel", EVENTID_OVERLEVEL = "Event_OverLevel", EVENTID_DYING = "Event_Dying",
        S_LEVEL_BEGIN = "s_level_begin", S_LEVEL_COMPLATE = "s_level_complate", S_LEVEL_FAILED = "s_level_failed";

    /// <summary>Not sent yet.</summary>
    public const string
        SHARE_POSTCARD = "Share2Social", AD_DISPLAY = "ShowAD", LOGIN_COUNT_INDAY = "Login_Count_InDay",
        LOGIN_OUTDAY = "Login_Count_OutDay",
        LOGIN_DAILY_COUNT = "Login_Daily_Count", LOGIN_DAILY_TIMES = "Login_Daily_Times", MIXVIEW_STATE = "MixViewState",
        MIXVIEW_VIDEO_IPU = "IPU_MixView",
        IMPRESSION_MIXVIEW = "Impression_MixView", HAS_RETENTION = "retention_flag_day1", DAY1_RETENTION = "day1_retention",
        S_RATE_STAR = "s_rate_star",
        S_OPEN_MARKET_RATE = "s_open_market_rate_page", S_ADREWARD_CLICK = "s_adreward_click", S_LOGGER_INFO = "s_logger_info",
        S_HEART_BEAT = "s_heart_beat",
        S_GAMEPLAY_GUIDE_COMPLATE = "s_gameplay_guide_complate";

    /// <summary>
    /// Keys of stored values, digits included. CheckRetention counts its days from the timestamp;
    /// under another key it would find none and take today as the first day.
    /// </summary>
    public const string FIRST_INSTALL_TIMESTAMP = "game_first_install_timestamp_2021", FIRST_INSTALL_TIME = "game_first_install_time_9999";

    /// <summary>What ads earn where a language is spoken, as a share of the best. A language counts where it stands first.</summary>
    public static readonly IReadOnlyDictionary<float, string[]> countryRatioDic = new Dictionary<float, string[]>
    {
        [1] = ["Dutch", "English", "German", "Swedish", "Japanese", "Norwegian", "Danish"],
        [0.6f] = ["ChineseTraditional", "Icelandic", "English", "French", "Finnish", "Spanish"],
        [0.36f] = ["Korean", "Spanish", "Portuguese", "Estonian", "Slovenian", "Latvian", "Italian", "Greek", "Bulgarian"],
        [0.1f] =
        [
            "Romanian", "Belarusian", "Polish", "Slovak", "Czech", "SerboCroatian", "Indonesian", "Hungarian", "Russian", "Ukrainian",
        ],
    };
}

/// <summary>What an event tells of an ad.</summary>
public static class ADLabelDefine
{
    /// <summary>
    /// Code refers to CLKICK, but the value that goes out is "click"; the two can be changed apart
    /// from each other.
    /// </summary>
    public const string
        CLKICK = "click", REWARD = "reward", ABANDON = "abandon", SHOW = "show", IMPRESSION = "impression",
        LOADED_SUCCESS = "load_success", LOADED_FAILED = "load_failed", LOADED_REQUEST = "load_request", INIT = "init";
}
