using Quillmar.Engine;

namespace Tolvane;

public static class GameObjectHelper
{
    /// <summary>
    /// Walks down a path such as "[Tools]/Timer" from the first active object of that name. Missing levels are built if
    /// wanted; a new first level can be made to last for ever.
    /// </summary>
    public static SceneObject? FindGameObject(string? path, bool build, bool dontDestroy)
    {
        if (string.IsNullOrEmpty(path))
            return null;
        SceneObject? found = null;
        foreach (var name in path.Split('/'))
        {
            var parent = found;
            found = parent == null ? Scenes.FindObject(name) : parent.Transform.Find(name)?.Object;
            if (found != null)
                continue;
            if (!build)
                return null;
            found = parent == null ? new SceneObject(name) : new SceneObject(name, null, parent);
            if (parent == null && dontDestroy)
                Scenes.KeepForever(found);
        }
        return found;
    }
}
