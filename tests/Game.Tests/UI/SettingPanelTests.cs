/*
 * Touches the switches, the language list and the hidden log button as a player would, then checks
 * the managers and preferences behind them. Reading Settings opens the panel, so a test keeps it
 * in a variable to go on with the same one and reads Settings again to see what a fresh opening
 * shows. The last test does the same for the panel that asks for a rating, whose answer decides
 * whether it opens again.
 */
using System.Text;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class SettingPanelTests : PageTest
{
    static SettingPanel Settings => Open<SettingPanel>(UIID.SettingPanel);

    [Fact]
    public void Silence_is_kept()
    {
        var panel = Settings;
        // The switches mean silence: off at the start while there is sound, and on once it is
        // muted.
        Assert.False(panel.m_TogMusic.IsOn || panel.m_TogBuzz.IsOn);
        Tap(panel.m_TogMusic);
        // Only a device that vibrates has a row for it.
        Assert.False(panel.m_TogBuzz.Object.IsActive);
        // The row is the parent of the switch. It is shown by hand, and one frame passes before
        // the tap so that the switch can be hit.
        panel.m_TogBuzz.Transform.Parent!.Object.SetActive(true);
        Frames(1);
        Tap(panel.m_TogBuzz);
        // The music switch mutes the sounds as well. The fallback for the missing key is 1, so
        // reading 0 proves that the choice was stored.
        Assert.Equal((false, false, 0),
            (AudioMgr.S.isMusicEnable, AudioMgr.S.isSoundEnable, Preferences.GetInt(EngineDefine.BUZZ_STATE, 1)));
        PressBack();
        Assert.False(IsOpen(UIID.SettingPanel));
        panel = Settings;
        Assert.True(panel.m_TogMusic.IsOn && panel.m_TogBuzz.IsOn);
        Tap(panel.m_TogMusic);
        Assert.True(AudioMgr.S.isMusicEnable && AudioMgr.S.isSoundEnable);
    }

    [Fact]
    public void Only_languages_with_texts_are_offered()
    {
        var (config, shipped) = (LocalizationConfig.Config!, LocalizationConfig.Config!.m_AvailableLanguages);
        config.m_AvailableLanguages = [Language.English, Language.Danish, Language.Thai];
        var languages = Settings.m_DDLang;
        // Thai is on the list of available languages but is not offered. Value 0 is the current
        // language, and the names are written in their own language.
        Assert.Equal((0, "English, Dansk"), (languages.Value, string.Join(", ", languages.Options)));
        languages.Value = 1;
        Assert.Equal(Language.Danish, I18Mgr.S.language);
        // All games of a run share it.
        config.m_AvailableLanguages = shipped;
    }

    [Fact]
    public void Privacy_is_offered_once_it_has_a_page()
    {
        Assert.False(Settings.m_BtnPrivary.Object.IsActive);
        PressBack();
        // Feeds the table's parser a small text in which the identifier with ".privacy" has an
        // address. The panel was closed before, so the next reading of Settings opens it with the
        // new row.
        TDAppConfigTable.metaData.onParse!(Encoding.UTF8.GetBytes($"""
            App	Value
            string	string
            Id	Value
            {App.Identifier}	Android
            {App.Identifier}.privacy	https://example.org/privacy

            """));
        Assert.True(Settings.m_BtnPrivary.Object.IsActive);
    }

    [Fact]
    public void Nine_taps_on_the_version_show_the_log()
    {
        var panel = Settings;
        // The taps add up within one open panel: none of the first eight shows the log, the ninth
        // does, the tenth hides it and the eleventh shows it again.
        foreach (var (taps, isShown) in new[] { (8, false), (1, true), (1, false), (1, true) })
        {
            Tap(panel.m_BtnLogger, taps);
            Assert.Equal(isShown, DebugLogger.S.openSwitch);
        }
    }

    [Fact]
    public void The_player_is_asked_for_his_opinion_until_he_says_yes()
    {
        foreach (var isAsked in new[] { true, true, false })
        {
            UIMgr.S.OpenPanel(EngineUI.RatePanel, "task");
            Play(0.5);
            var panel = (RatePanel?)UIMgr.S.FindPanel(EngineUI.RatePanel);
            Assert.Equal(isAsked, panel != null);
            if (panel == null)
                continue;
            // The "asked" key belongs to this test: the first round finds it missing and cancels,
            // the second agrees. In the third round the panel must not open.
            Tap(Preferences.Has("asked") ? panel.m_BtnOK : panel.m_BtnCancel);
            Preferences.Set("asked", 1);
            Play(0.5);
        }
    }
}
