using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public static class UtilTools
{
    /// <summary>The first whose name contains the text: the object itself, then its children, then theirs, level by level.</summary>
    public static SceneObject? FindDeepChild(SceneObject root, string text)
    {
        SceneObject? found = null;
        root.IterateGameObject(thing => found ??= thing.Name.Contains(text) ? thing : null);
        return found;
    }
}
