/*
 * Runs the real SoundDevice on SDL's "disk" driver, which writes the sound to a file instead of
 * playing it, and also on drivers and paths that cannot be opened. SDL reads the hints when the
 * device is opened, so each test sets them before it creates a SoundDevice. Frames drives the game
 * loop, through which sources reach the device and a failed device is tried again.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Runtime.InteropServices;
using System.Threading;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Quillmar.Tests;
using static SDL.SDL3;

namespace Quillmar.Desktop.Tests;

public class SoundDeviceTests : GameTest
{
    [Fact]
    public void Sounds_reach_the_device()
    {
        var file = DataFolder.Of("heard.raw");
        SDL_SetHint("SDL_AUDIO_DRIVER", "disk");
        SDL_SetHint("SDL_AUDIO_DISK_OUTPUT_FILE", file);
        var source = new SceneObject("Source").Add<AudioSource>();
        // 16384 of 32768 is a loudness of 0.5, the value looked for in the file below.
        source.Sound = new("tone", [new("tone", [.. Enumerable.Repeat((short)16384, 4800)], 1)]);
        source.IsLooping = true;
        source.Pan = -1;
        using (new SoundDevice())
        {
            source.Play();
            Frames(2);
            // The device takes its own time; it has heard the tone some blocks after this moment.
            var enough = new FileInfo(file).Length + 100_000;
            Assert.True(SpinWait.SpinUntil(() => new FileInfo(file).Length > enough, TimeSpan.FromMinutes(1)));
        }
        // The file is read once the device is disposed and writes no more. It holds floats, left
        // and right in turn; with the pan at -1 each odd one, the right ear, must be silent.
        var heard = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(file)).ToArray();
        Assert.Contains(heard, sample => MathF.Abs(sample - 0.5f) < 0.001f);
        Assert.All(heard.Where((_, i) => i % 2 == 1), right => Assert.Equal(0, right, 0.001f));
    }

    [Fact]
    public void Without_a_device_the_game_runs_on_and_says_so_once()
    {
        var lines = new List<string>();
        void Hear(string text, string stack, LogKind kind) => lines.Add(text);
        SDL_SetHint("SDL_AUDIO_DRIVER", "none of these");
        // Listening begins before the device is made, so that a message from its constructor
        // counts too.
        EngineLog.Written += Hear;
        using (new SoundDevice())
            Frames(3);
        EngineLog.Written -= Hear;
        Assert.StartsWith("No sound", Assert.Single(lines));
    }

    [Fact]
    public void Headphones_that_come_late_are_heard()
    {
        SDL_SetHint("SDL_AUDIO_DRIVER", "disk");
        // A folder that does not exist makes the opening fail, though the driver itself is there.
        SDL_SetHint("SDL_AUDIO_DISK_OUTPUT_FILE", "/no such folder/heard.raw");
        using (new SoundDevice())
        {
            // The system knows them, but has not yet taken them for its sounds.
            SoundDevice.Retry();
            Assert.Null(Audio.Output);
            SDL_SetHint("SDL_AUDIO_DISK_OUTPUT_FILE", DataFolder.Of("late.raw"));
            // From now on the file can be opened; frames are run until the device has found that
            // out by itself.
            Assert.True(SpinWait.SpinUntil(() =>
            {
                Frames(1);
                return Audio.Output != null;
            }, TimeSpan.FromSeconds(30)));
        }
        SDL_ResetHint("SDL_AUDIO_DISK_OUTPUT_FILE");
    }

    public override void Dispose()
    {
        // Hints hold for the whole process and would otherwise reach the tests that follow.
        SDL_ResetHint("SDL_AUDIO_DRIVER");
        base.Dispose();
        GC.SuppressFinalize(this);
    }
}
