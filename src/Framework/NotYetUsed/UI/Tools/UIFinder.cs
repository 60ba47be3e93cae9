using Quillmar.Engine;

namespace Tolvane;

/// <summary>Finds things below others by their names, and says in the log what is missing.</summary>
public static class UIFinder
{
    /// <param name="name">A path such as "Panel/Title".</param>
    public static Transform? FindTransform(Transform? parent, string name)
    {
        var found = parent?.Find(name);
        if (parent != null && found == null)
            Log.e("Error Not Find Obj:" + name);
        return found;
    }

    public static T? Find<T>(SceneObject parent, string name) where T : class => Find<T>(parent.Transform, name);

    /// <summary>Nothing is logged if the thing is there without such a component.</summary>
    public static T? Find<T>(Transform parent, string name) where T : class
    {
        var found = parent.Find(name);
        if (found == null)
            Log.e("Error Not Find Compoment:" + name);
        return found?.Object.Get<T>();
    }

    public static T? FindInChild<T>(SceneObject parent, string childName, string nodeName) where T : class =>
        FindInChild<T>(parent.Transform, childName, nodeName);
    public static T? FindInChild<T>(Transform parent, string childName, string nodeName) where T : class =>
        FindTransform(parent, childName) is { } child ? Find<T>(child, nodeName) : null;

    /// <summary>The first one on the child or below it.</summary>
    public static T? FindInChildChildren<T>(Transform parent, string childName, bool includeInactive) where T : class
    {
        if (FindTransform(parent, childName) is { } child)
            return child.Object.GetBelow<T>(includeInactive);
        Log.e("Error Not Find:" + childName);
        return null;
    }
}
