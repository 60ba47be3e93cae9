namespace Quillmar.Engine.Desktop;

enum SoundOrderKind { Start, Change, Stop }

/// <summary>What the game tells a channel of the mixer.</summary>
record struct SoundOrder(SoundOrderKind Kind, int Channel, AudioClip Clip,
    bool IsLooping, bool IsMusic, double Position, float Pitch, float Left, float Right);
