/*
 * Connects the settings controls to the audio, vibration, language and consent services. OnUIInit
 * sets each control to the stored state before listening to it, hides what is not available, and
 * fills the language list. The dropdown reports only a position, so the list of languages must
 * keep the order of its options. Each change takes effect at once; there is no confirming step.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Sound, vibration and language, and the small print.</summary>
[CoversWorld]
public class SettingPanel : FeaturePanel
{
    const int TapsForLog = 9;

    /// <summary>
    /// The dropdown shows them in this order, less those that AddLangToDropdown removes.
    /// </summary>
    static readonly Language[] m_AvailableLangs =
    [
        Language.English, Language.Danish, Language.German, Language.Spanish, Language.French,
        Language.Indonesian, Language.ChineseSimplified, Language.ChineseTraditional,
        Language.Japanese, Language.Korean, Language.Norwegian, Language.Portuguese, Language.Swedish, Language.Russian,
    ];

    /// <summary>On means silence.</summary>
    [Authored] public Toggle m_TogMusic = null!, m_TogBuzz = null!;
    [Authored] public DropDown m_DDLang = null!;
    [Authored] public Button m_BtnPrivary = null!, m_BtnPA = null!, m_BtnShare = null!;
    [Authored] public Label m_TxtVersion = null!;

    /// <summary>Unseen: enough taps show the log on the screen.</summary>
    [Authored] public Button m_BtnLogger = null!;

    /// <summary>Those that the game has texts for, and the computer the letters.</summary>
    readonly List<Language> languages = [.. m_AvailableLangs];
    /// <summary>
    /// Counts taps since the panel was opened.
    /// </summary>
    int m_LoggerShowCount;

    /// <summary>None until the publisher has one.</summary>
    static string PrivacyPage => TDAppConfigTable.GetConfigHandler(App.Identifier)?.privacy_url ?? "";

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_TxtVersion.Text = "v" + App.Version;
        m_BtnPA.Clicked.Add(OnClickPA);
        m_BtnLogger.Clicked.Add(OnClickLogger);
        InitToggles();
        m_BtnPrivary.Clicked.Add(static () => App.Device.OpenLink(PrivacyPage));
        HideWhatIsMissing();
        AddLangToDropdown();
    }

    /// <summary>Nothing is offered that this computer or this edition of the game does not have.</summary>
    void HideWhatIsMissing()
    {
        // The toggle's parent is switched, so that whatever stands beside it goes too.
        m_TogBuzz.Transform.Parent!.Object.SetActive(CustomVibration.isAvailable);
        m_BtnShare.Object.SetActive(false);
        m_BtnPrivary.Object.SetActive(PrivacyPage.Length > 0);
        m_BtnPA.Object.SetActive(LocalAds.S.needsConsent);
        // The shared parent stays as long as either the privacy page or the consent form can be
        // offered.
        m_BtnPA.Transform.Parent!.Object.SetActive(PrivacyPage.Length > 0 || LocalAds.S.needsConsent);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_LoggerShowCount = 0;
    }

    protected override void ReportOpening() { }

    void InitToggles()
    {
        // Both toggles mean "off", hence the negations. Setting them silently keeps the handlers
        // from taking the stored state for a tap.
        m_TogMusic.SetSilently(!AudioMgr.S.isSoundEnable);
        // Without a stored value 1 is assumed: vibration is on.
        m_TogBuzz.SetSilently(Preferences.GetInt(EngineDefine.BUZZ_STATE, 1) == 0);
        m_TogMusic.Changed.Add(isSilent =>
        {
            // The click is asked for before the switch, so it falls under the old setting.
            PlayClick();
            AudioMgr.S.isMusicEnable = AudioMgr.S.isSoundEnable = !isSilent;
        });
        m_TogBuzz.Changed.Add(isStill =>
        {
            PlayClick();
            Preferences.Set(EngineDefine.BUZZ_STATE, isStill ? 0 : 1);
        });
    }

    static void PlayClick() => AudioMgr.S.PlaySound(SoundButton.defaultClickSound);

    void AddLangToDropdown()
    {
        // If the configuration has no list of languages, the comparison with false fails and only
        // the test for letters removes any.
        languages.RemoveAll(static language =>
            LocalizationConfig.availableLanguages?.Contains(language) == false || !Letters.CanShow(NameOf(language)));
        m_DDLang.SetOptions(languages.ConvertAll(NameOf));
        // IndexOf gives -1 for a language that was removed; the first entry is shown then, without
        // switching to it.
        m_DDLang.SetSilently(Math.Max(0, languages.IndexOf(I18Mgr.S.language)));
        m_DDLang.Changed.Add(OnDDSelect);
    }

    static string NameOf(Language language) => TDLanguageTable.Get(language.ToString());

    /// <summary>
    /// Right only while languages is unchanged since its names became the options.
    /// </summary>
    void OnDDSelect(int id) => I18Mgr.S.SwitchLanguage(languages[id]);

    void OnClickLogger()
    {
        // One tap closes an open log. The count stays, so after the ninth tap opened it and the
        // tenth closed it, the eleventh opens it again.
        if (DebugLogger.S.openSwitch)
            DebugLogger.S.openSwitch = false;
        else if (++m_LoggerShowCount >= TapsForLog)
            DebugLogger.S.openSwitch = true;
    }

    static void OnClickPA() => LocalAds.S.AskForConsent(static error =>
    {
        if (error == null)
            Log.i("CMP flow completed successfully");
    });
}
