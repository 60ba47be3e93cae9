namespace Quillmar.Engine;

/// <summary>A finished sound: 16 bits, 48000 a second, the channels side by side.</summary>
public sealed record AudioClip(string Name, short[] Samples, int Channels) : IShared
{
    public const int Rate = 48000;

    public float Seconds => Samples.Length / (float)(Channels * Rate);
}
