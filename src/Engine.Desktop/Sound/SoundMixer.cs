using System;
using System.Collections.Generic;
using System.Threading;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// Mixes all voices of the game. The game's thread gives orders, the sound card's thread takes them between two blocks;
/// neither ever waits for the other.
/// </summary>
public sealed class SoundMixer : IAudioOutput
{
    /// <summary>Numbers in a block: 64 pairs of left and right, 1.3 thousandths of a second.</summary>
    public const int BlockSize = 128;

    /// <summary>Heard at once. The channels beyond that let those that were stopped fade out.</summary>
    const int MostVoices = 48, Channels = 80;

    /// <summary>Quieter than this nobody hears a voice.</summary>
    const float Silence = 0.0005f;

    readonly SoundChannel[] channels = new SoundChannel[Channels];
    readonly SoundLimiter limiter = new(BlockSize);

    // Written by one thread and read by the other.
    readonly SoundOrder[] orders = new SoundOrder[256];
    readonly bool[] isBusy = new bool[Channels];
    int given, taken;
    volatile bool isPaused;

    // What the game's thread knows.
    readonly Voice?[] heard = new Voice?[Channels];
    readonly SoundOrder[] last = new SoundOrder[Channels];
    readonly HashSet<Voice> playing = [];
    float fade = 1;

    public SoundMixer()
    {
        for (var i = 0; i < Channels; i++)
            channels[i] = new();
    }

    /// <summary>Everything falls silent, and goes on where it was.</summary>
    public bool IsPaused
    {
        get => isPaused;
        set => isPaused = value;
    }

    public void Play(IReadOnlyList<Voice> voices)
    {
        for (var i = 0; i < Channels; i++)
            if (heard[i] is { } voice)
            {
                if (voice.IsOver)
                    Forget(i);
                else if (!IsHeard(voice))
                    Stop(i);
                else
                    Change(i, voice);
            }
        foreach (var voice in voices)
            if (IsHeard(voice) && !playing.Contains(voice))
                Start(voice);
    }

    static bool IsHeard(Voice voice) => !voice.IsPaused && !voice.IsStopped && voice.Left + voice.Right > Silence;

    static float Weight(Voice voice) => voice.IsMusic ? float.MaxValue : voice.Left + voice.Right;

    void Start(Voice voice)
    {
        // A newcomer must be clearly louder than the quietest one to take its place.
        if (playing.Count >= MostVoices)
        {
            var quietest = -1;
            for (var i = 0; i < Channels; i++)
                if (heard[i] is { } other && (quietest < 0 || Weight(other) < Weight(heard[quietest]!)))
                    quietest = i;
            if (Weight(heard[quietest]!) * 1.25f > Weight(voice) || !Stop(quietest))
                return;
        }
        for (var i = 0; i < Channels; i++)
            if (heard[i] == null && !Volatile.Read(ref isBusy[i]))
            {
                // Before the order: a short sound may be over at once.
                isBusy[i] = true;
                if (Give(Order(SoundOrderKind.Start, i, voice)))
                    playing.Add(heard[i] = voice);
                else
                    isBusy[i] = false;
                return;
            }
    }

    void Change(int channel, Voice voice)
    {
        var (order, old) = (Order(SoundOrderKind.Change, channel, voice), last[channel]);
        if (MathF.Abs(order.Left - old.Left) + MathF.Abs(order.Right - old.Right) > 0.0002f || order.Pitch != old.Pitch)
            Give(order);
    }

    bool Stop(int channel)
    {
        if (!Give(Order(SoundOrderKind.Stop, channel, heard[channel]!)))
            return false;
        Forget(channel);
        return true;
    }

    void Forget(int channel)
    {
        playing.Remove(heard[channel]!);
        (heard[channel], last[channel]) = (null, default);
    }

    static SoundOrder Order(SoundOrderKind kind, int channel, Voice voice) =>
        new(kind, channel, voice.Clip, voice.IsLooping, voice.IsMusic, voice.Position, voice.Pitch, voice.Left, voice.Right);

    /// <summary>False if the other thread has fallen behind; the next frame tries again.</summary>
    bool Give(in SoundOrder order)
    {
        if (given - Volatile.Read(ref taken) == orders.Length)
            return false;
        orders[given & orders.Length - 1] = last[order.Channel] = order;
        Volatile.Write(ref given, given + 1);
        return true;
    }

    /// <summary>The next block. Called on the sound card's thread; takes no memory and no lock.</summary>
    public void Mix(Span<float> block)
    {
        block.Clear();
        if (isPaused && fade == 0)
            return;
        for (var end = Volatile.Read(ref given); taken != end; Volatile.Write(ref taken, taken + 1))
        {
            ref var order = ref orders[taken & orders.Length - 1];
            Take(order);
            order = default;
        }
        for (var i = 0; i < Channels; i++)
            if (channels[i].IsActive)
            {
                channels[i].Mix(block);
                if (!channels[i].IsActive)
                    Free(i);
            }
        limiter.Run(block);
        Pause(block);
    }

    void Take(in SoundOrder order)
    {
        var channel = channels[order.Channel];
        if (order.Kind == SoundOrderKind.Start)
            channel.Start(order, Array.Find(channels, static channel => channel is { IsActive: true, IsMusic: true }));
        else if (order.Kind == SoundOrderKind.Change)
            channel.Change(order);
        else
            channel.Stop();
        if (!channel.IsActive)
            Free(order.Channel);
    }

    /// <summary>It lets go of its sound, too: music that nobody wants any more takes much room.</summary>
    void Free(int channel)
    {
        channels[channel].Forget();
        Volatile.Write(ref isBusy[channel], false);
    }

    /// <summary>Fades out before the silence and in after it.</summary>
    void Pause(Span<float> block)
    {
        if (!isPaused && fade == 1)
            return;
        var step = (isPaused ? -1 : 1) * 200f / AudioClip.Rate;
        for (var i = 0; i < block.Length; i += 2)
        {
            fade = Math.Clamp(fade + step, 0, 1);
            (block[i], block[i + 1]) = (block[i] * fade, block[i + 1] * fade);
        }
    }
}
