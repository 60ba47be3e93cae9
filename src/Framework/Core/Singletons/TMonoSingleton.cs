using System.Threading;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A component of which there is one, made on first use on a scene object that lasts for ever.</summary>
public abstract class TMonoSingleton<T> : MonoSingleton, ISingleton where T : TMonoSingleton<T>, new()
{
    static T? m_Instance;
    static readonly Lock s_lock = new();

    static TMonoSingleton() => Statics.OnReset(() => m_Instance = null);

    /// <summary>
    /// None if it is first wanted, or was destroyed, while the game quits: see <see cref="MonoSingleton.isApplicationQuit"/>.
    /// </summary>
    public static T S => m_Instance.Exists() ? m_Instance : Make()!;

    static T? Make()
    {
        lock (s_lock)
            return m_Instance.Exists() ? m_Instance : m_Instance = CreateMonoSingleton<T>();
    }

    public virtual void OnSingletonInit() { }
}
