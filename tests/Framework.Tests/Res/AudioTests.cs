/*
 * Checks the audio manager, its ids and callbacks, and the button components that play sounds. An
 * Ear replaces the audio output and keeps the voices it was last given, so tests read what would
 * be heard without a device. Sounds are loaded by name and start in a later frame, so a test lets
 * frames pass before it listens. An id is good for Stop, Pause or SetVolume only while its sound
 * lives; afterwards the calls return false.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class AudioTests : GameTest
{
    sealed class Ear : IAudioOutput
    {
        public IReadOnlyList<Voice> Voices = [];
        /// <summary>
        /// Copies the list, so what a test reads does not change with the sender's own list.
        /// </summary>
        public void Play(IReadOnlyList<Voice> voices) => Voices = [.. voices];
        /// <summary>
        /// Voices with no volume on the left are left out, so a muted sound that still runs does
        /// not count as heard. Sorting makes the result independent of the order of voices.
        /// </summary>
        public string Heard => string.Join(",", Voices.Where(voice => voice.Left > 0).Select(voice => voice.Clip.Name).Order());
    }

    readonly Ear ear = new();
    readonly List<int> ends = [];

    static AudioTests()
    {
        // The samples are zeros; only the lengths of 1, 3 and 5 seconds matter to the tests.
        foreach (var (name, seconds) in new[] { ("ding", 1), ("hum", 3), ("song", 5), ("tune", 5) })
            Assets.Register(name, () => new Sound(name, [new(name, new short[AudioClip.Rate * seconds], 1)]));
    }

    public AudioTests() => Audio.Output = ear;

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 1)]
    [InlineData(true, 3)]
    public void A_sound_ends_in_its_time_heard_or_not(bool isOn, float timeScale)
    {
        (AudioMgr.S.isSoundEnable, Clock.Scale) = (isOn, timeScale);
        Assert.Equal(1, AudioMgr.S.PlaySound("ding", false, ends.Add));
        Play(0.5);
        Assert.Equal(isOn ? "ding" : "", ear.Heard);
        Play(0.6);
        // The end of the one second sound is told somewhat late: not yet after 1.1 s, but by 1.3
        // s.
        Assert.Empty(ends);
        Play(0.2);
        Assert.Equal([1], ends);
        Assert.False(AudioMgr.S.Stop(1));
        Assert.Equal(2, AudioMgr.S.PlaySound("ding"));
        Assert.Equal(2, AudioMgr.S.Object.Components.OfType<AudioSource>().Count());
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_stopped()
    {
        var id = AudioMgr.S.PlaySound("ding", true, ends.Add);
        Play(3.8);
        // A loop calls back after each round. At 3.8 s three rounds are over and the fourth is
        // still sounding.
        Assert.Equal([id, id, id], ends);
        Assert.Equal((3, "ding"), (AudioUnit.GetAudioUnitByID(id)!.playCount, ear.Heard));
        Assert.True(AudioMgr.S.Stop(id));
        Play(2);
        Assert.Equal((3, ""), (ends.Count, ear.Heard));
    }

    [Fact]
    public void Music_goes_on_when_it_is_asked_for_again_or_switched_off_and_on()
    {
        var id = AudioMgr.S.PlayBg("song");
        AudioMgr.S.SetVolume(id, 0.5f);
        Play(1);
        Assert.Equal(id, AudioMgr.S.PlayBg("song"));
        AudioMgr.S.isMusicEnable = false;
        Play(1);
        Assert.Equal("", ear.Heard);
        AudioMgr.S.isMusicEnable = true;
        Play(1);
        Assert.Equal("song", ear.Heard);
        // Switched off, the music ran on unheard: 1 s before, 1 s off and 1 s after make 3.
        Assert.Equal(3, ear.Voices[0].Position, 0.1);

        var next = AudioMgr.S.PlayBg("tune");
        Play(0.1);
        // The new music takes over, so the old id no longer answers. The half volume set on it
        // must not pass to its successor, as the next line checks.
        Assert.Equal((false, next, "tune"), (AudioMgr.S.SetVolume(id, 1), AudioMgr.S.GetBGID(), ear.Heard));
        Assert.Equal(1, AudioUnit.GetAudioUnitByID(next)!.audioSource!.Volume);
    }

    [Fact]
    public void Music_comes_back_where_it_was_left()
    {
        AudioMgr.S.PlayBg("song");
        Play(2);
        AudioMgr.S.PlayBg("tune");
        Play(1);
        AudioMgr.S.PlayBg("song");
        Play(0.5);
        // The song resumes at the 2 s where it was left, plus 0.5 s; the second spent on the other
        // tune does not count.
        Assert.Equal(2.5, ear.Voices[0].Position, 0.1);
    }

    [Fact]
    public void The_switches_are_kept()
    {
        AudioMgr.S.isSoundEnable = false;
        // With the manager's object gone, the switches read next must come from outside it.
        AudioMgr.S.Object.DestroyNow();
        Assert.Equal((false, true), (AudioMgr.S.isSoundEnable, AudioMgr.S.isMusicEnable));
        Assert.Equal((0, 1), (Audio.SoundVolume, Audio.MusicVolume));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(0)]
    public void A_pause_holds_the_end_back(int framesBefore)
    {
        var id = AudioMgr.S.PlaySound("hum", false, ends.Add);
        Frames(framesBefore);
        AudioMgr.S.Pause(id);
        Play(5);
        Assert.Empty(ends);
        AudioMgr.S.Resume(id);
        // The end of the 3 s sound is expected about 3.2 s in, less the time played before the
        // pause: after 60 frames 2.2 s remain. The looks fall 0.1 s before and after that.
        var left = 3.2 - framesBefore / 60.0;
        Play(left - 0.1);
        Assert.Empty(ends);
        Play(0.2);
        Assert.Equal([id], ends);
    }

    [Fact]
    public void One_at_a_time_over_itself_or_not_too_often()
    {
        var audio = AudioMgr.S;
        var first = audio.PlaySoundSingleton("ding");
        Frames(2);
        // While a singleton plays, a second request is refused with -1. PlaySoundShoot instead
        // plays over it under the same id, which gives two voices.
        Assert.Equal(-1, audio.PlaySoundSingleton("ding"));
        Assert.Equal(first, audio.PlaySoundShoot("ding"));
        Frames(1);
        Assert.Equal("ding,ding", ear.Heard);
        var second = audio.PlaySoundSingleton("ding", replace: true);
        // Replacing ends the running sound, so its id is dead and a new one is given out.
        Assert.Equal((first + 1, false), (second, audio.Stop(first)));
        Play(1.3);
        Assert.True(audio.PlaySoundSingleton("ding") > second);

        Assert.True(audio.PlaySoundWithFrequencyControl("hum", 0.5) > 0);
        Play(0.4);
        Assert.Equal(-1, audio.PlaySoundWithFrequencyControl("hum", 0.5));
        Play(0.2);
        // The wait runs from the last request that was granted: 0.4 + 0.2 = 0.6 s is past 0.5. The
        // refused one in between did not start it again, and the 3 s sound may still be playing.
        Assert.True(audio.PlaySoundWithFrequencyControl("hum", 0.5) > 0);
    }

    [Fact]
    public void A_sound_in_the_world_ends_with_the_thing_it_sits_on()
    {
        new SceneObject("Player").Add<AudioListener>();
        var truck = new SceneObject("Truck");
        // The listener is at the origin and the truck at 6, between the two distances 5 and 10
        // passed below, so it is heard. At 60 it falls silent though the sound goes on.
        truck.Transform.Position = new(6, 0, 0);
        var id = AudioMgr.S.PlaySound3D("hum", truck, 5, 10, loop: true);
        Play(0.5);
        Assert.Equal("hum", ear.Heard);
        truck.SetActive(false);
        Play(0.5);
        Assert.Equal("", ear.Heard);
        truck.SetActive(true);
        Play(0.5);
        Assert.Equal("hum", ear.Heard);
        truck.Transform.Position = new(60, 0, 0);
        Play(0.5);
        Assert.Equal("", ear.Heard);
        truck.Destroy();
        Frames(2);
        // The loop would not end by itself; destroying the truck ends it and its id.
        Assert.False(AudioMgr.S.Stop(id));

        AudioMgr.S.PlaySound3D("ding", new Vector3(0, 0, 2), callBack: ends.Add);
        Play(1.5);
        Assert.Single(ends);
        Assert.Empty(ear.Voices);
    }

    [Fact]
    public void Whoever_hears_of_the_end_may_start_the_next_one()
    {
        var next = 0;
        AudioMgr.S.PlaySound("ding", false, id =>
        {
            // Stopping the ended id from within its own callback must do no harm, and cleaning up
            // afterwards must not take the newly started sound with it.
            AudioMgr.S.Stop(id);
            next = AudioMgr.S.PlaySound("hum");
        });
        Play(2);
        Assert.Equal("hum", ear.Heard);
        Assert.True(AudioMgr.S.Stop(next));
    }

    [Fact]
    public void What_arrives_late_or_never_disturbs_nobody()
    {
        // Stopped before its load has arrived, this sound must not start when it does.
        AudioMgr.S.Stop(AudioMgr.S.PlaySound("ding"));
        AudioMgr.S.PlaySound("hum");
        var lost = AudioMgr.S.PlaySound("no such sound");
        Frames(3);
        ExpectLog("Failed to load asset at address: no such sound");
        Assert.Equal(("hum", false), (ear.Heard, AudioMgr.S.Stop(lost)));
        // The failed address is remembered by now, so the same name is refused at once instead of
        // getting an id. An empty name is refused too.
        Assert.Equal((-1, -1), (AudioMgr.S.PlaySound("no such sound"), AudioMgr.S.PlaySound("")));
    }

    [Theory]
    [InlineData("", true, true, "ding")]
    [InlineData("hum", true, true, "hum")]
    [InlineData("", false, true, "")]
    [InlineData("hum", true, false, "")]
    public void Buttons_click_audibly(string own, bool usesDefault, bool isOn, string heard)
    {
        (SoundButton.defaultClickSound, SoundButton.enableSoundButton) = ("ding", isOn);
        var button = new SceneObject("Button").Add<SoundButton>();
        (button.m_ClickSound, button.m_UseDefaultSound, button.IsInteractable) = (own, usesDefault, false);
        button.OnPointerClick(new());
        Frames(2);
        Assert.Equal(heard, ear.Heard);
    }

    [Fact]
    public void A_button_with_a_sound_beside_it_clicks_once()
    {
        SoundButton.enableSoundButton = false;
        var button = new SceneObject("Button", new RectTransform(100, 50)).Add<Button>();
        button.Object.Add<ButtonSoundCompo>().soundName = "ding";
        // Switching the object off and on must not hook the sound to the button twice, or two
        // voices would be heard. The switch for SoundButton does not affect this component.
        button.Object.SetActive(false);
        button.Object.SetActive(true);
        button.OnPointerClick(new());
        Frames(2);
        Assert.Equal("ding", ear.Heard);
    }

    [Fact]
    public void Steps_are_sorted_by_their_numbers()
    {
        var data = new AudioClipData();
        foreach (var name in (string[])["step_10", "step_2", "step_1", "step_2"])
            data.AddAudioClip(new(name, []));
        data.SortAsFileName();
        // The numbers are compared as numbers; as text step_10 would come before step_2. The clip
        // added twice is kept once.
        Assert.Equal(["step_1", "step_2", "step_10"], data.audioClipList.Select(clip => clip.Name));
    }

    [Fact]
    public void A_source_that_is_used_again_forgets_where_it_was()
    {
        var player = new SceneObject("Player").Add<AudioListener>().Object;
        // The listener is on the player, so the sound is at no distance. A source reused from an
        // earlier round that did not follow to this place would be too far off to hear.
        player.Transform.Position = new(40, 0, 0);
        for (var i = 0; i < 3; i++)
        {
            AudioMgr.S.PlaySound3D("ding", player);
            Play(0.5);
            Assert.Equal("ding", ear.Heard);
            Play(1);
        }
    }
}
