using System;
using static Quillmar.Game.AudioID;

namespace Quillmar.Content;

/// <summary>What is heard underground. Earth crunches, stones click like marbles, and whatever is worth something rings.</summary>
public static class DigSounds
{
    /// <summary>A saw that eats its way through earth. Played faster it runs free.</summary>
    [Recording(AUDIO_DIG_SAW, -24)]
    public static Wave Saw()
    {
        const float Length = 1.6f;
        var saw = new Wave(Length, true)
            .Tone(_ => 97.5f, time => 0.1f * (1 + 0.5f * MathF.Sin(MathF.Tau * 25 * time)), 0.7f, 0.6f, 0.4f, 0.25f, 0.15f);
        saw.Add(new Wave(Length, true).Noise(time => 0.5f + 0.5f * MathF.Sin(MathF.Tau * 25 * time) * MathF.Sin(MathF.Tau * 1.25f * time),
            3).Around(640, 0.8f), 0, 0.35f);
        for (var i = 0; i < 26; i++)
            saw.Add(WoodSounds.Crack(Chance.Between(500, 1500, i, 2), 0.04f, i),
                Length * (i + Chance.At(i, 4)) / 26, Chance.Between(0.15f, 0.5f, i, 3));
        return saw.Resonate(0.5f, 210, 380).Below(2600);
    }

    /// <summary>Air that rushes into a nozzle.</summary>
    [Recording(AUDIO_DIG_AIR, -26)]
    public static Wave Air() => new Wave(2, true).Noise(time => 0.7f + 0.2f * MathF.Sin(MathF.Tau * 1.5f * time), 5).Around(620, 1.3f)
        .Add(new Wave(2, true).Tone(_ => 174.5f, time => 0.05f * (1 + 0.3f * MathF.Sin(MathF.Tau * 6 * time)), 0.6f, 0.3f, 0.2f))
        .Below(2200);

    /// <summary>A spadeful of earth and gravel gives way.</summary>
    [Recording(AUDIO_DIG_CRUNCH, -22.5f, 6)]
    public static Wave Crunch(int take)
    {
        var earth = new Wave(0.26f).Ring(88 + 6 * take, 0.09f, 0.5f);
        for (var i = 0; i < 11; i++)
            earth.Add(WoodSounds.Crack(Chance.Between(380, 1700, i, take), 0.035f, take * 20 + i),
                0.013f * i + 0.012f * Chance.At(i, take + 1), 0.9f - 0.06f * i);
        return earth.Resonate(0.5f, 260, 470).Below(3200);
    }

    /// <summary>The cleaner swallows a stone.</summary>
    [Recording(AUDIO_DIG_PICK, -19.5f, 9, climbs: true)]
    public static Wave Pick(int take) => new Wave(0.16f).Strike(Timbre.Block, WoodSounds.Tuned(take - 1), 0.06f)
        .Strike(Timbre.Bell, WoodSounds.Tuned(3 + take), 0.11f, 0.28f, 0.012f)
        .Add(WoodSounds.Crack(1700, 0.012f, take), 0, 0.5f).Below(4000);

    /// <summary>A crystal bursts into ringing splinters.</summary>
    [Recording(AUDIO_DIG_CRYSTAL, -14)]
    public static Wave Crystal()
    {
        var crystal = new Wave(1.1f).Add(WoodSounds.Crack(3000, 0.05f, 1), 0, 1.2f);
        for (var i = 0; i < 9; i++)
            crystal.Strike(Timbre.Bell, WoodSounds.Tuned(12 - i + 3 * (i % 2)), 0.6f, 0.55f - 0.03f * i, 0.045f * i);
        return crystal.Below(6000);
    }

    /// <summary>Rock breaks, and nuggets roll out.</summary>
    [Recording(AUDIO_DIG_VEIN, -14)]
    public static Wave Vein()
    {
        var vein = new Wave(1.2f).Ring(75, 0.25f, 0.8f).Add(Crunch(1), 0, 1.2f).Add(Crunch(3), 0.07f);
        for (var i = 0; i < 8; i++)
            vein.Strike(Timbre.Bell, WoodSounds.Tuned(5 + i), 0.4f, 0.5f, 0.2f + 0.06f * i);
        return vein.Below(5500);
    }

    /// <summary>A lock springs open, and two heavy beams slide into the walls.</summary>
    [Recording(AUDIO_DIG_GATE, -14)]
    public static Wave Gate() => new Wave(1.5f)
        .Strike(Timbre.Bell, WoodSounds.Tuned(2), 0.5f, 0.7f).Strike(Timbre.Bell, WoodSounds.Tuned(5), 0.6f, 0.7f, 0.09f)
        .Add(new Wave(0.7f).Noise(Curve.Swell(0, 0.7f), 2).Around(time => 260 + 300 * time, 1.2f), 0.12f, 1.6f)
        .Ring(70, 0.3f, 0.8f, 0.75f).Strike(Timbre.Trunk, WoodSounds.Tuned(-5), 0.3f, 0.8f, 0.75f).Below(4000);

    /// <summary>Teeth against steel.</summary>
    [Recording(AUDIO_DIG_LOCKED, -18, 3)]
    public static Wave Locked(int take) => new Wave(0.35f).Strike(Timbre.Bell, WoodSounds.Tuned(-4 + take), 0.25f, 0.8f)
        .Strike(Timbre.Trunk, WoodSounds.Tuned(-3), 0.1f, 0.8f)
        .Add(WoodSounds.Crack(1500, 0.05f, take), 0, 0.7f).Below(3500);
}
