using Tolvane;

namespace Quillmar.Game;

/// <summary>Holds the joysticks still as long as somebody wants it.</summary>
public sealed class JoystickMgr : TSingleton<JoystickMgr>
{
    /// <summary>Somebody insists: nothing may set the joystick free by itself.</summary>
    public bool forceLock;

    /// <summary>Until it was freed as often.</summary>
    public void LockJoystick(string name) { }
    public void FreeJoystick(string name) { }

    /// <summary>Whatever its locks, until <see cref="ActiveJoystick"/>.</summary>
    public void StopJoystick(string name, bool force) { }
    public void ActiveJoystick(string name) { }
}
