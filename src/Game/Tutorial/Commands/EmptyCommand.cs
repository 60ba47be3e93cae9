using Tolvane;

namespace Quillmar.Game;

/// <summary>Ends the step: it only waited for its triggers.</summary>
public sealed class EmptyCommand : AbstractGuideCommand
{
    protected override void OnStart() => FinishStep();
}
