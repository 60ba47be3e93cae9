using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Holds the joysticks still as long as somebody wants it.</summary>
public sealed class JoystickMgr : TSingleton<JoystickMgr>
{
    /// <summary>The one that moves the player, and the drill below ground.</summary>
    public const string Movement = "Movement";

    readonly Dictionary<string, int> m_DictCounters = [];
    readonly HashSet<string> m_LstStops = [];

    /// <summary>Somebody insists: nothing may set the joystick free by itself.</summary>
    public bool forceLock { get; private set; }

    /// <summary>Until it was freed as often.</summary>
    public void LockJoystick(string name) => Count(name, 1);
    public void FreeJoystick(string name) => Count(name, -1);

    void Count(string name, int change)
    {
        m_DictCounters[name] = System.Math.Max(0, m_DictCounters.GetValueOrDefault(name) + change);
        CheckCounter(name);
    }

    void CheckCounter(string name)
    {
        if (!m_LstStops.Contains(name))
            Joystick.Enable(name, m_DictCounters.GetValueOrDefault(name) == 0);
    }

    /// <summary>Whatever its locks, until <see cref="ActiveJoystick"/>.</summary>
    public void StopJoystick(string name, bool force)
    {
        Joystick.Disable(name);
        m_LstStops.Add(name);
        forceLock |= force;
    }

    /// <summary>Its locks count again.</summary>
    public void ActiveJoystick(string name)
    {
        if (m_LstStops.Remove(name))
            CheckCounter(name);
        forceLock = false;
    }
}
