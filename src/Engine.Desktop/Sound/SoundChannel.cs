using System;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// Plays one sound into the mix, on the sound card's own thread. It never starts or ends in the middle of a wave with a
/// click: loudness always glides.
/// </summary>
sealed class SoundChannel
{
    /// <summary>Samples in which loudness glides to a new value: to and from silence, and while a sound plays.</summary>
    const int Fade = AudioClip.Rate / 200, Glide = AudioClip.Rate / 60;

    short[] samples = [];
    int width, length, waiting, gliding;
    double position;
    float rate, left, right, leftStep, rightStep, leftGoal, rightGoal;
    bool isLooping, isEnding;

    public bool IsActive { get; private set; }
    public bool IsMusic { get; private set; }

    public void Start(in SoundOrder order, SoundChannel? music)
    {
        samples = order.Clip.Samples;
        width = order.Clip.Channels;
        isLooping = order.IsLooping;
        IsMusic = order.IsMusic;
        rate = order.Pitch;
        length = samples.Length / width;
        position = Math.Floor(Math.Max(0, order.Position) * AudioClip.Rate);
        waiting = (int)Math.Max(0, -order.Position * AudioClip.Rate);
        (isEnding, IsActive) = (false, position < length);
        // Loops that fit into the music join its beat: all machines work in time with the tune.
        if (isLooping && !IsMusic && music is { isLooping: true, rate: 1 } && length > 0 && music.length % length == 0)
            position = music.position % length;
        // A loop may begin amid what rings on from its end, and music that goes on comes back as slowly as it left.
        (left, right) = position > 0 || isLooping && length > 0 && samples[0] != 0 ? (0, 0) : (order.Left, order.Right);
        GlideTo(order.Left, order.Right, IsMusic && position > 0 ? AudioClip.Rate : Fade);
    }

    public void Change(in SoundOrder order)
    {
        rate = order.Pitch;
        if (!isEnding)
            GlideTo(order.Left, order.Right, Glide);
    }

    public void Stop()
    {
        isEnding = true;
        // Music takes a second to leave, and no longer gives the beat.
        GlideTo(0, 0, IsMusic ? AudioClip.Rate : Fade);
        IsMusic = false;
        // Nobody has heard it yet.
        IsActive &= waiting == 0;
    }

    /// <summary>Once it is over.</summary>
    public void Forget() => samples = [];

    void GlideTo(float newLeft, float newRight, int time)
    {
        (leftGoal, rightGoal, gliding) = (newLeft, newRight, time);
        (leftStep, rightStep) = ((newLeft - left) / time, (newRight - right) / time);
    }

    /// <summary>Adds its sound to a block of pairs, left and right.</summary>
    public void Mix(Span<float> block)
    {
        for (var i = 0; i < block.Length && IsActive; i += 2)
        {
            if (waiting > 0)
            {
                waiting--;
                continue;
            }
            var (one, other) = (Sample(0), width > 1 ? Sample(1) : 0);
            block[i] += one * left;
            block[i + 1] += (width > 1 ? other : one) * right;
            if (gliding > 0 && --gliding > 0)
                (left, right) = (left + leftStep, right + rightStep);
            else
                (left, right) = (leftGoal, rightGoal);
            position += rate;
            if (position >= length)
                position = isLooping ? position % length : length;
            IsActive = position < length && !(isEnding && gliding == 0);
        }
    }

    /// <summary>Between two samples a curve through four of them is followed.</summary>
    float Sample(int channel)
    {
        const float Full = 1 / 32768f;
        var at = (int)position;
        var share = (float)(position - at);
        if (share == 0)
            return At(at) * Full;
        var (a, b, c, d) = (At(at - 1), At(at), At(at + 1), At(at + 2));
        return (b + 0.5f * share * (c - a + share * (2 * a - 5 * b + 4 * c - d + share * (3 * (b - c) + d - a)))) * Full;

        float At(int index)
        {
            index = isLooping ? (index + length) % length : Math.Clamp(index, 0, length - 1);
            return samples[index * width + channel];
        }
    }
}
