using Quillmar.Engine;

namespace Quillmar.Game;

static class Pulses
{
    /// <summary>Grows for a moment. Several beats in a row keep it large until the last one is over.</summary>
    public static void Pulse(this Transform thing)
    {
        Tweens.Kill(thing);
        thing.ScaleTo(1.15f, 0.05f).OnComplete(() => thing.ScaleTo(1, 0.15f));
    }
}
