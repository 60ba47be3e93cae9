using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The player can walk, whatever held him.</summary>
public sealed class EnableJoystickCommand : AbstractGuideCommand
{
    protected override void OnStart() => Joystick.Enable("Movement");
    protected override void OnFinish(bool forceClean) => Joystick.Enable("Movement");
}
