using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Small helpers that many screens and buildings use.</summary>
public static partial class UtilTools
{
    /// <summary>The first whose name contains the text: itself, then its children, then theirs.</summary>
    public static Transform? FindDeepChild(Transform aParent, string aName)
    {
        var waiting = new Queue<Transform>([aParent]);
        while (waiting.TryDequeue(out var next))
        {
            if (next.Object.Name.Contains(aName))
                return next;
            for (var i = 0; i < next.ChildCount; i++)
                waiting.Enqueue(next.GetChild(i));
        }
        return null;
    }
}
