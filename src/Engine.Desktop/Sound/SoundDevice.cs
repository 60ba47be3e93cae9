using System;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading.Tasks;
using SDL;
using static SDL.SDL3;

namespace Quillmar.Engine.Desktop;

/// <summary>Plays the game's sounds on the computer's loudspeakers. Without any, the game runs on silently.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    readonly SoundMixer mixer = new();
    readonly float[] block = new float[SoundMixer.BlockSize];
    readonly GCHandle self;
    SDL_AudioStream* stream;

    static SoundDevice? current;

    public SoundDevice()
    {
        (self, current) = (GCHandle.Alloc(this), this);
        SoundSystem.Hush();
        // 43 thousandths of a second. Half of that, as is usual, tears holes into the music when the computer is busy.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048");
        if (!Open())
            EngineLog.Information($"No sound: {SDL_GetError()}");
        App.PauseChanged += Pause;
    }

    /// <summary>
    /// Somebody plugged in headphones. Whoever had no loudspeakers before hears the game from now on, or as soon as the
    /// system has taken them for its sounds.
    /// </summary>
    public static void Retry() => Retry(10);

    static void Retry(int times)
    {
        if (current is { stream: null } device && !device.Open() && times > 0)
            Task.Delay(500).ContinueWith(_ => MainThread.Post(() => Retry(times - 1)));
    }

    bool Open()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioClip.Rate };
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0 || SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (stream == null || !SDL_ResumeAudioStreamDevice(stream))
            return false;
        (Audio.Output, mixer.IsPaused) = (mixer, App.IsPaused);
        return true;
    }

    void Pause(bool isPaused) => mixer.IsPaused = isPaused;

    /// <summary>The sound card wants more; a few samples too many are kept for the next time.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint data, SDL_AudioStream* stream, int missing, int total)
    {
        var device = (SoundDevice)GCHandle.FromIntPtr(data).Target!;
        fixed (float* samples = device.block)
            for (; missing > 0; missing -= device.block.Length * sizeof(float))
            {
                device.mixer.Mix(device.block);
                SDL_PutAudioStreamData(stream, (nint)samples, device.block.Length * sizeof(float));
            }
    }

    public void Dispose()
    {
        current = null;
        if (Audio.Output == mixer)
            Audio.Output = null;
        App.PauseChanged -= Pause;
        if (stream != null)
            SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        self.Free();
    }
}
