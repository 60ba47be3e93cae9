using System;
using static Quillmar.Game.AudioID;

namespace Quillmar.Content;

/// <summary>What lies below the music where no forest is near. All of it goes round without a seam.</summary>
public static class DistantSounds
{
    const float Round = 30;

    /// <summary>People talk, a street away; nobody understands a word.</summary>
    [Recording(BGM_STREET, -22.5f)]
    public static Wave Street()
    {
        const int sentences = 60;
        var talk = new Wave(Round, true);
        for (var i = 0; i < sentences; i++)
            talk.Add(Sentence(i), (i + Chance.At(i, 1)) * Round / sentences, Chance.Between(0.2f, 0.7f, i, 2));
        var street = ForestSounds.Wind(Round, 260);
        WoodenRoom.Echo(talk.Below(1300), street, street, 0.5f);
        return street.Add(talk, 0, 0.4f).Below(2000);
    }

    /// <summary>Four to nine syllables, each with a tone and a vowel of its own.</summary>
    static Wave Sentence(int number)
    {
        const float syllable = 0.2f;
        var count = 4 + (int)(6 * Chance.At(number, 3));
        var voice = Chance.Between(95, 210, number, 4);
        return new Wave(count * syllable).Tone(
            time => voice * (Chance.Between(0.9f, 1.15f, At(time), number) - 0.3f * (time % syllable)),
            time => Chance.Between(0.3f, 1, At(time), number + 100) * Curve.Swell(0, syllable)(time % syllable),
            0.9f, 0.8f, 0.65f, 0.5f, 0.4f, 0.3f).Around(time => Chance.Between(330, 780, At(time), number + 200), 2.5f);

        static int At(float time) => (int)(time / syllable);
    }

    /// <summary>The wind comes over the pass and sings a little in the wires along the line.</summary>
    [Recording(BGM_PASS, -24)]
    public static Wave Pass() => ForestSounds.Wind(Round, 240).Add(ForestSounds.Wind(Round, 560, 14), 0, 0.8f).Below(900);
}
