using System.Threading;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A plain object of which there is one, made on first use.</summary>
public abstract class TSingleton<T> : ISingleton where T : TSingleton<T>, new()
{
    static T? m_Instance;
    static readonly Lock s_lock = new();

    static TSingleton() => Statics.OnReset(() => m_Instance = null);

    public static T S => m_Instance ?? Make();

    static T Make()
    {
        lock (s_lock)
            return m_Instance ?? ResetInstance();
    }

    /// <summary>Replaces the instance; the old one gets no notice.</summary>
    public static T ResetInstance()
    {
        // Stored before the hook runs: code inside it may already ask for the instance.
        var instance = m_Instance = new T();
        instance.OnSingletonInit();
        return instance;
    }

    public virtual void OnSingletonInit() { }
}
