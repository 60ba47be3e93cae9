using Quillmar.Engine;

namespace Tolvane;

/// <summary>Ends its sound when the thing it sits on is destroyed, and goes on with it when the thing is shown again.</summary>
public sealed class PlacedSource : AudioSource
{
    internal AudioUnit? Unit;

    protected override void OnEnabled() => Unit?.Continue();
    protected override void OnDestroyed() => Unit?.Stop();
}
