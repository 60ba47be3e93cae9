using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// The language of the game: the player's choice, else that of the computer, else English. Its prefix is part of the names
/// of text files.
/// </summary>
public sealed class I18Mgr : TSingleton<I18Mgr>
{
    const string LAN_KEY = "lan_key";

    /// <summary>By the language's number. Finnish has a prefix of its own making.</summary>
    static readonly string[] prefixes =
    [
        "af", "ar", "eu", "be", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fu", "fr", "de", "el", "he", "hu", "is",
        "id", "it", "ja", "ko", "lv", "lt", "nn", "pl", "pt", "ro", "ru", "sr", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi",
        "zh_Hans", "tw_Hant",
    ];

    public Language language { get; private set; } = Language.Unknown;
    /// <summary>Whether this computer has the letters of a text.</summary>
    public Func<string, bool> hasLetters { get; set; } = Letters.CanShow;

    public string langugePrefix { get; private set; } = "en";

    public void Init()
    {
        CheckLanguageEnvironment();
        Log.i("Init[I18Mgr]");
    }

    public void CheckLanguageEnvironment()
    {
        var chosen = Preferences.GetInt(LAN_KEY, -1);
        Use(chosen >= 0 ? (Language)chosen : LanguageOf(App.Device.Language));
    }

    /// <summary>For who speaks before the preferences can be read.</summary>
    public void UseLanguageOf(string code) => Use(LanguageOf(code));

    void Use(Language wanted)
    {
        language = wanted;
        if ((int)language >= prefixes.Length || LocalizationConfig.availableLanguages?.Contains(language) == false || !CanBeRead(language))
            language = Language.English;
        SetLang(prefixes[(int)language]);
    }

    /// <summary>The game has no letters of its own for these: they come with the computer, and may go again.</summary>
    bool CanBeRead(Language language) => language switch
    {
        Language.Chinese or Language.ChineseSimplified or Language.ChineseTraditional => hasLetters("中文"),
        Language.Japanese => hasLetters("あア中"),
        Language.Korean => hasLetters("한글"),
        _ => true,
    };

    /// <summary>The texts follow a little later; <see cref="EngineEventID.OnLanguageTableSwitchFinish"/> tells.</summary>
    public void SwitchLanguage(Language language)
    {
        if (language == this.language)
            return;
        Preferences.Set(LAN_KEY, (int)language);
        CheckLanguageEnvironment();
        EventSystem.S.Send(EngineEventID.OnLanguageChange);
    }

    /// <summary>What stands before an underscore is the prefix.</summary>
    public void SetLang(string text) => langugePrefix = (text.IndexOf('_') is > 0 and var end ? text[..end] : text).ToLowerInvariant();

    /// <summary>From codes such as "pt-BR" or "zh-Hant".</summary>
    internal static Language LanguageOf(string code)
    {
        var parts = code.ToLowerInvariant().Split('-', '_');
        return parts[0] switch
        {
            "fi" => Language.Finnish,
            "no" or "nb" => Language.Norwegian,
            "hr" or "bs" => Language.SerboCroatian,
            "zh" => Array.Exists(parts, part => part is "hant" or "tw" or "hk" or "mo")
                ? Language.ChineseTraditional : Language.ChineseSimplified,
            var name => Array.IndexOf(prefixes, name) is >= 0 and var number ? (Language)number : Language.Unknown,
        };
    }
}
