/*
 * Turns a WAV file into a clip at AudioClip.Rate: Read walks the chunks, keeps the format it meets
 * and hands the bytes of the first data chunk to Resample, which interpolates linearly.
 */
using System;
using System.Buffers.Binary;
using System.IO;

namespace Quillmar.Engine;

/// <summary>Sounds in WAV files: 16 bits, one or two channels, at any rate.</summary>
public static class WaveFile
{
    /// <summary>None if it is another kind of file.</summary>
    public static AudioClip? Read(string path)
    {
        ReadOnlySpan<byte> file = File.ReadAllBytes(path);
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8))
            return null;
        var (channels, rate) = (0, 0);
        for (var rest = file[12..]; rest.Length >= 8;)
        {
            // A size that claims more than the file holds is cut to what is left, so Slice stays
            // in range.
            var size = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), rest.Length - 8);
            var name = rest[..4];
            var part = rest.Slice(8, size);
            if (name.SequenceEqual("fmt "u8) && size >= 16)
            {
                // Plain samples of 16 bits.
                if (BinaryPrimitives.ReadInt16LittleEndian(part) != 1 || BinaryPrimitives.ReadInt16LittleEndian(part[14..]) != 16)
                    return null;
                channels = BinaryPrimitives.ReadInt16LittleEndian(part[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(part[4..]);
            }
            // Without a format chunk before it, channels is still 0 and the answer is null.
            if (name.SequenceEqual("data"u8))
                return channels is 1 or 2 && rate is >= 4000 and <= 192000
                    ? new(Path.GetFileNameWithoutExtension(path), Resample(part, channels, rate), channels) : null;
            // Chunks are padded to even length; the last one may lack its padding byte.
            rest = rest[Math.Min(rest.Length, 8 + size + size % 2)..];
        }
        return null;
    }

    static short[] Resample(ReadOnlySpan<byte> part, int channels, int rate)
    {
        var count = part.Length / 2 / channels;
        // As an int, the product would overflow from 44740 frames on.
        var samples = new short[(int)((long)count * AudioClip.Rate / rate) * channels];
        for (var i = 0; i < samples.Length; i++)
        {
            // Both channels of a frame share one place: in stereo at 24000, i = 3 gives 0.5,
            // halfway between frames 0 and 1.
            var place = i / channels * (double)rate / AudioClip.Rate;
            var before = (int)place;
            // The last frame has no successor and blends with itself.
            var after = Math.Min(before + 1, count - 1);
            samples[i] = (short)double.Lerp(At(part, before), At(part, after), place - before);

            short At(ReadOnlySpan<byte> from, int frame) =>
                BinaryPrimitives.ReadInt16LittleEndian(from[((frame * channels + i % channels) * 2)..]);
        }
        return samples;
    }
}
