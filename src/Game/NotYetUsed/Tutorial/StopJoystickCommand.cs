using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The player stands still as long as the step runs.</summary>
public sealed class StopJoystickCommand : AbstractGuideCommand
{
    protected override void OnStart() => Joystick.Disable(JoystickMgr.Movement);
    protected override void OnFinish(bool forceClean) => Joystick.Enable(JoystickMgr.Movement);
}

/// <summary>The player can walk, whatever held him.</summary>
public sealed class EnableJoystickCommand : AbstractGuideCommand
{
    protected override void OnStart() => Joystick.Enable(JoystickMgr.Movement);
    protected override void OnFinish(bool forceClean) => Joystick.Enable(JoystickMgr.Movement);
}
