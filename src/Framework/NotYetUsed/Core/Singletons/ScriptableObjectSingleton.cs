using Quillmar.Engine;

namespace Tolvane;

/// <summary>A configuration asset of which there is one, found by the name of its class.</summary>
public abstract class ScriptableObjectSingleton<T> where T : ScriptableObjectSingleton<T>
{
    static T? s_Instance;

    static ScriptableObjectSingleton() => Statics.OnReset(() => s_Instance = null);

    public static T? S => s_Instance ??= Assets.Get<T>("Config/Singleton/" + typeof(T).Name);
}
