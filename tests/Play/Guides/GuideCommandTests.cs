/*
 * Runs single guide commands and triggers in the running game and checks what they show, what they
 * block, what they give back and when their step ends. Run replaces the tables with one guide of
 * one step and starts the guides; a test then presses controls, sends events or changes the pack,
 * lets time pass and asks IsDone. Several tests use the step's trigger as a switch: a gem in the
 * pack interrupts the step, and taking it away lets the step begin again. The constructor starts
 * the game, and xUnit constructs the class anew for each case.
 */
using System.Linq;
using System.Text;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>What tables can name, each in a guide of a single step, in the running game.</summary>
public class GuideCommandTests : GuidedGame
{
    /// <summary>
    /// Goes into the step's CommonParam column, so that a command given #0 works on the settings
    /// button.
    /// </summary>
    const string Settings = "UINodeFinder:GamingPanel,m_BtnSetting";

    /// <summary>
    /// Guide 1 is the only one that Run writes, so its end is the end of the single step.
    /// </summary>
    static bool IsDone => IsOver(1);
    static bool IsOpen(UIID panel) => UIMgr.S.FindPanel(panel) is { hasOpen: true };

    /// <summary>
    /// IsPlaying is asked first, so the Sound of a silent source, which may be null, is not read.
    /// </summary>
    static bool Hears(string sound) =>
        Scenes.FindComponents<AudioSource>().Exists(source => source.IsPlaying && source.Sound!.Name == sound);

    public GuideCommandTests() => Start();

    /// <summary>
    /// Both tables are replaced before StartGuide, and the 0.4 s afterwards let a step whose
    /// trigger already holds begin. Commands, like triggers, are joined with semicolons.
    /// </summary>
    static void Run(string command, string trigger = "EmptyTrigger", string common = Settings)
    {
        TDGuideTable.Parse(Table("Id Trigger", "1 EmptyTrigger"));
        TDGuideStepTable.Parse(Table("Id GuideID Trigger Command CommonParam", $"11 1 {trigger} {command} {common}"));
        Preferences.Set("IsGuide", 0);
        GameMgr.S.StartGuide();
        Play(0.4);

        // Spaces become tabs, so they part the columns and no trigger or command may contain one.
        // The head fills the first three lines, which makes the row the fourth.
        static byte[] Table(string head, string row) => Encoding.UTF8.GetBytes(string.Join('\n', head, head, head, row).Replace(' ', '\t'));
    }

    /// <summary>
    /// A control that is not found gives the point 0,0 instead of an exception.
    /// </summary>
    static Vector2 PlaceOf(string control) =>
        UINodeFinder.FindTransformInPanel("GamingPanel", "*/" + control, false) is { } area ? area.ToScreen(area.Rect.Middle) : default;

    /// <summary>
    /// With a second place the pointer goes down on one control and up on another, which is no tap.
    /// The two frames between let the game see the press before the release.
    /// </summary>
    static void Press(Vector2 down, Vector2? up = null)
    {
        Input.ReportPointer(down, 0, true);
        Frames(2);
        Input.ReportPointer(up ?? down, 0, false);
        Play(0.5);
    }

    /// <summary>Those that hold the joystick, the camera or the screen.</summary>
    [Theory]
    [InlineData("MyHighlightUICommand:#0;GuideHandCommand:#0;ButtonHackCommand:#0")]
    [InlineData("HighlightUICommand:#0")]
    [InlineData("EventPauseCommand;StopJoystickCommand;GuideWordCommand:Guide_chop")]
    [InlineData("ShowJoystickGuideCommand:60;FarmGuideCommand:0,1")]
    [InlineData("CameraFocusCommand:10002,1,0,OnVehicleReached,5001")]
    [InlineData("CameraFocusAreaCommand:10011,2,60")]
    [InlineData("VehicleFollowCommand:Aim,0,60,5001")]
    [InlineData("GuideTalkCommand:Guide_merchant,Quillmar.Game.EventID,OnClickGuideBtn,1")]
    public void An_interrupted_command_gives_back_all_it_took(string command)
    {
        // NotTrigger holds as long as he has less than one gem. The loop can therefore interrupt
        // the step by giving a gem and start it again by taking the gem back.
        Run(command, "UINodeVisibleCheckOldUserTrigger:#0;NotTrigger:ItemEnoughTrigger,Gem,1");
        // The second round shows that a command which was cut off can start afresh and gives
        // everything back once more.
        for (var run = 0; run < 2; run++)
        {
            Assert.Single(Running);
            PackMgr.S.AddPlayerItem(1, ItemTypeEnum.Gem);
            Play(1);
            IsLeftAlone();
            PackMgr.S.AddPlayerItem(-1, ItemTypeEnum.Gem);
            Play(1);
        }
        // Two interruptions must not count as a finished step.
        Assert.False(IsDone);
    }

    [Theory]
    [InlineData("MyHighlightUICommand:#0;ButtonHackCommand:#0")]
    [InlineData("EventHighlightUICommand;EventButtonHackCommand")]
    public void Only_a_whole_tap_on_the_highlighted_control_gets_through(string command)
    {
        Run(command);
        var button = UINodeFinder.FindTransformInPanel("GamingPanel", "m_BtnSetting", false)!;
        // The event commands learn their control from these events, so they are sent after Run,
        // when the commands are already listening. The variant with #0 gets them too.
        EventSystem.S.Send(EventID.OnSetHighlightUI, button);
        EventSystem.S.Send(EventID.OnSetGuideButton, button);
        Play(0.5);
        Assert.True(IsOpen(UIID.CircleMaskPanel));

        Press(PlaceOf("m_BtnQuick"));
        // Down on the right control but up on its neighbour: half a tap, which must neither open a
        // window nor end the step.
        Press(PlaceOf("m_BtnSetting"), PlaceOf("m_BtnQuick"));
        Assert.True(SeesWorld && !IsDone);
        Press(PlaceOf("m_BtnSetting"));
        Assert.Equal((true, true, false), (IsDone, IsOpen(UIID.SettingPanel), IsOpen(UIID.CircleMaskPanel)));
        GoBack();
        IsLeftAlone();
    }

    [Fact]
    public void A_lifted_control_alone_takes_taps_and_sinks_back_afterwards()
    {
        Run("HighlightUICommand:#0;ButtonCommand:#0");
        var button = UINodeFinder.FindTransformInPanel("GamingPanel", "m_BtnSetting", false)!.Object;
        Press(PlaceOf("m_BtnQuick"));
        Assert.False(IsOpen(UIID.QuickenPanel) || IsDone);
        Press(PlaceOf("m_BtnSetting"));
        // The button must have no Canvas of its own once the step is over, or it would still be
        // drawn apart from its panel.
        Assert.Equal((true, true, null), (IsDone, IsOpen(UIID.SettingPanel), button.Get<Canvas>()));
        GoBack();
        IsLeftAlone();
    }

    [Theory]
    [InlineData("PlayAudioCommand:audio_win", "audio_win", true)]
    [InlineData("GuideWordCommand:Guide_chop", AudioID.AUDIO_HINT, false)]
    public void A_sound_comes_again_after_an_interruption_but_a_known_hint_is_silent(string command, string sound, bool isHeardAgain)
    {
        // The step runs while he has no gem, so a gem cuts it off and its loss brings it back.
        Run(command, "NotTrigger:ItemEnoughTrigger,Gem,1");
        Assert.True(Hears(sound));
        PackMgr.S.AddPlayerItem(1, ItemTypeEnum.Gem);
        Play(1);
        Assert.False(Hears(sound));
        PackMgr.S.AddPlayerItem(-1, ItemTypeEnum.Gem);
        // Waits for the step itself instead of a fixed time, so that the sound is looked for 0.2 s
        // after the new start.
        Until(() => Running.Count > 0);
        Play(0.2);
        Assert.Equal((isHeardAgain, false), (Hears(sound), IsDone));
    }

    [Fact]
    public void The_hand_lets_the_touch_through_that_it_asks_for()
    {
        // So it lies right on the button.
        Run("GuideHandCommand:#0,true,-35|110|0;ButtonCommand:#0");
        // The press goes through the spot that the hand covers; were the hand to catch it, the
        // button would not open the settings.
        Press(PlaceOf("m_BtnSetting"));
        Assert.Equal((true, true, null), (IsDone, IsOpen(UIID.SettingPanel), Hand));
    }

    [Fact]
    public void The_camera_comes_back_with_the_event_that_is_meant()
    {
        Run("CameraFocusCommand:10002,1,0,OnMapBtnClick,0");
        // The command waits for OnMapBtnClick with the value 0. The same event with 2 must leave
        // the camera where it is.
        EventSystem.S.Send(EventID.OnMapBtnClick, 2);
        Assert.True(GameCamMgr.S.m_IsCamMove && !IsDone);
        EventSystem.S.Send(EventID.OnMapBtnClick, 0);
        // No time is played after the event, so the step has to end while Send is still running.
        Assert.True(IsDone);
        IsLeftAlone();
    }

    /// <summary>Where there is nothing to show, at once.</summary>
    [Theory]
    [InlineData("DelayCommand:2", 2)]
    [InlineData("PlayAudioCommand:audio_purchase,true", 1.4)]
    [InlineData("CameraFocusCommand:10002,1,3", 3)]
    [InlineData("VehicleFollowCommand:Aim,0,2,5001", 2)]
    [InlineData("CameraFocusCommand:1001,1,3", 0)]
    [InlineData("ManagerFocusCommand:0,1,3", 0)]
    [InlineData("VehicleFollowCommand:Nobody,0,2,5001", 0)]
    [InlineData("ClosePanelCommand:ShopPanel", 0)]
    [InlineData("EventSendCommand:OnDailyBonusUpdate;EventPauseCommand", 0)]
    public void A_command_ends_its_step_in_time(string command, double seconds)
    {
        // The time counts from before Run, which itself plays 0.4 s. A step that ends at once is
        // thus measured at about 0.4, within the upper margin of 0.45.
        var start = Clock.Now;
        Run(command);
        Until(() => IsDone);
        Assert.InRange(Clock.Now - start, seconds - 0.05, seconds + 0.45);
        IsLeftAlone();
    }

    [Theory]
    [InlineData(5, 5)]
    [InlineData(100, 105)]
    public void Who_lacks_coins_gets_the_whole_amount(int need, long coins)
    {
        // He starts with 5 coins. A need of 5 is met and adds nothing; a need of 100 adds the full
        // 100, not the missing 95, and leaves 105.
        Run($"CoinCheckCommand:{need};OpenPanelCommand:Quillmar.Game.UIID,SettingPanel");
        Assert.Equal((coins, true, true), (Has(ItemTypeEnum.Coin), IsOpen(UIID.SettingPanel), IsDone));
    }

    [Theory]
    [InlineData("StarLevelTrigger:3", 3)]
    [InlineData("FunctionUnlockTrigger:Battle", 5)]
    [InlineData("FurnitureUnlockTrigger", 6)]
    [InlineData("MapUnlockTrigger:1", 8)]
    [InlineData("MapUnlockTrigger:7", 1)]
    public void A_trigger_waits_for_its_star(string trigger, int level)
    {
        Run("EmptyCommand", trigger);
        // Experience comes in steps of 10 with no time played between, so the trigger has to
        // answer at once. Level 10 bounds the loop if it does not. MapUnlockTrigger:7 already
        // holds at level 1, so nothing is added.
        while (!IsDone && Maps.GetMapStarLevel(0) < 10)
            Maps.mapStarData.AddMapExp(10, 0);
        // Only the Battle case stops at level 5 and expects the key; the cases that pass 5 on
        // their way to 6 or 8 must not set it.
        Assert.Equal((level, level == 5), (Maps.GetMapStarLevel(0), Preferences.Has(Define.KEY_SHOW_BATTLE_ENTRANCE)));
    }

    /// <summary>A harvest of five logs. The command is content with more, the trigger is not.</summary>
    [Theory]
    [InlineData("FarmGuideCommand:2,1,10,5", "EmptyTrigger", 4, 7)]
    [InlineData("EmptyCommand", "FarmGuideTrigger:2,1,0,10,5", 7, 5)]
    public void A_farm_step_waits_for_its_count(string command, string trigger, int wrong, int right)
    {
        Run(command, trigger);
        // The first event has the wrong count, the second the wrong first value; each alone must
        // leave the step open. The command takes 7 for its 5 but not 4, the trigger takes 5 but
        // not 7.
        EventSystem.S.Send(EventID.OnCheckFarmGuideStepFinish, 2, 10, wrong);
        EventSystem.S.Send(EventID.OnCheckFarmGuideStepFinish, 1, 10, right);
        Assert.False(IsDone);
        EventSystem.S.Send(EventID.OnCheckFarmGuideStepFinish, 2, 10, right);
        Assert.Equal((true, null), (IsDone, Arrow));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(120)]
    [InlineData(240)]
    public void The_arrow_that_leads_the_player_leaves_his_head_free(int degrees)
    {
        const float HalfArrow = 0.6f, Head = 1.7f;
        var player = World.TrsPlayer!.Position;
        // The goal lies 20 units from the player, turned about the upright axis, so the arrow is
        // seen from three sides a third of a circle apart.
        FarmGuideMgr.S.StartGuide(1, player + Vector3.Transform(new(0, 0, 20), Transform.FromAngles(new(0, degrees, 0))), needManArrow: true);
        Play(0.1);
        var arrow = FarmGuideMgr.S.goArrowMan!;
        float HeightOf(Vector3 place) => Cameras.Main!.ToViewport(place).Y;
        // Both ends of the arrow, 0.6 before and behind its middle, must be higher on the screen
        // than a point 1.7 above the player's feet.
        Assert.All((float[])[-HalfArrow, HalfArrow], end => Assert.True(
            HeightOf(arrow.m_Render.Transform.Position + end * arrow.Transform.Forward) > HeightOf(player + Head * Vector3.UnitY)));
    }

    [Fact]
    public void Only_the_newest_tip_can_take_the_box_down()
    {
        var first = FarmGuideMgr.S.ShowTips("Guide_chop", (int)GuideTalkType.Normal);
        var second = FarmGuideMgr.S.ShowTips("Guide_farmer", (int)GuideTalkType.Farmer);
        Play(0.2);
        // The first tip has already been replaced, so hiding it by its own number must leave the
        // second one standing.
        FarmGuideMgr.S.HideTips(first);
        Assert.Equal((false, true, true),
            (Sees(TDLanguageTable.Get("Guide_chop")), Sees(TDLanguageTable.Get("Guide_farmer")), Sees(TDLanguageTable.Get("Later"))));
        FarmGuideMgr.S.HideTips(second);
        Assert.False(Sees(TDLanguageTable.Get("Guide_farmer")));
    }

    [Fact]
    public void A_hint_moves_with_the_pack_when_the_window_becomes_tall_and_wide_again()
    {
        Run("GuideWordCommand:Guide_chop");
        var board = ((GuideWordPanel)UIMgr.S.FindPanel(UIID.GuideWordPanel)!).m_TranTalk;
        float HeightIn(int width, int height)
        {
            ((NoDevice)App.Device).Screen = new(width, height);
            Frames(3);
            return board.AnchoredPosition.Y;
        }
        var wide = HeightIn(1280, 720);
        var tall = HeightIn(720, 1280);
        Assert.True(tall > wide);
        Assert.Equal(wide, HeightIn(1280, 720));
        // Also between two hints.
        UIMgr.S.ClosePanelAsUIID(UIID.GuideWordPanel);
        // The window turns tall while no hint is open, so the height returned here belongs to the
        // closed board and is not used.
        HeightIn(720, 1280);
        UIMgr.S.OpenTopPanel(UIID.GuideWordPanel, null, "Guide_trunk");
        Frames(3);
        // The panel is looked up again, since the reopened one need not be the same object.
        board = ((GuideWordPanel)UIMgr.S.FindPanel(UIID.GuideWordPanel)!).m_TranTalk;
        Assert.Equal(tall, HeightIn(720, 1280));
    }

    [Fact]
    public void Every_hint_is_there_in_every_language_and_fits_on_the_board_in_two_lines()
    {
        Run("GuideWordCommand:Guide_chop");
        var board = (GuideWordPanel)UIMgr.S.FindPanel(UIID.GuideWordPanel)!;
        // ToList copies the words now, while the game is in English. A lazy query would read them
        // after the language had changed.
        var hints = TDLanguageTable.dataList.Where(text => text.id.StartsWith("Guide_")
            && text.id is not ("Guide_merchant" or "Guide_farmer")).Select(text => (text.id, text.value)).ToList();
        I18Mgr.S.hasLetters = static _ => true;
        foreach (var language in LocalizationConfig.availableLanguages!)
        {
            I18Mgr.S.SwitchLanguage(language);
            Play(1);
            Assert.All(hints, hint =>
            {
                board.ShowTalk(hint.id);
                // The language stands on both sides so that a failure names it. A translation
                // equal to the English words counts as missing.
                Assert.Equal((language, language == Language.English), (language, TDLanguageTable.Get(hint.id) == hint.value));
                Assert.InRange(board.m_TxtTalk.LineCount, 1, 2);
                // Translations may have to shrink.
                if (language == Language.English)
                    Assert.InRange(board.m_TxtTalk.PreferredWidth, 0, board.m_TxtTalk.RectTransform.Width);
            });
        }
    }
}
