using System.Reflection;
using Quillmar.Engine;

namespace Tolvane;

public abstract class MonoSingleton : SceneComponent
{
    static MonoSingleton() => Statics.OnReset(() => isApplicationQuit = false);

    /// <summary>From then on no scene singleton is made any more; clean-up code asks before it touches one.</summary>
    public static bool isApplicationQuit { get; set; }

    /// <summary>The one that stands in a scene already, else a new one that lasts for ever; none while the game quits.</summary>
    public static T? CreateMonoSingleton<T>() where T : SceneComponent, ISingleton, new()
    {
        if (isApplicationQuit)
            return null;
        var instance = Scenes.FindComponent<T>()
            ?? CreateComponentOnGameObject<T>(typeof(T).GetCustomAttribute<TMonoSingletonAttribute>()?.AbsolutePath ?? "", true);
        instance.OnSingletonInit();
        return instance;
    }

    /// <summary>Without a path, the component gets an object of its own.</summary>
    public static T CreateComponentOnGameObject<T>(string path, bool dontDestroy) where T : SceneComponent, new()
    {
        var host = GameObjectHelper.FindGameObject(path, true, dontDestroy);
        if (host == null)
        {
            host = new SceneObject("Singleton of " + typeof(T).Name);
            if (dontDestroy)
                Scenes.KeepForever(host);
        }
        return host.Add<T>();
    }
}
