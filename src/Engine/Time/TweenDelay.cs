namespace Quillmar.Engine;

/// <summary>Moves nothing; what counts is its end.</summary>
sealed class TweenDelay(float seconds) : Tween(seconds)
{
    private protected override void Begin() { }
    private protected override void Show(int loop, float share, bool silently) { }
}
