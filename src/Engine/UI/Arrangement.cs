using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Sets measures of rectangles from those of others, before they are drawn.</summary>
interface IArranged
{
    Transform Transform { get; }
    void Arrange();
}

/// <summary>Lays out what has changed: first what lies deepest, then what adapts to it.</summary>
static class Arrangement
{
    /// <summary>Far more than any screen needs: two that adapt to each other without end are left alone.</summary>
    const int Limit = 100_000;

    static readonly PriorityQueue<IArranged, int> queue = new();
    static readonly HashSet<IArranged> marked = [];

    static Arrangement() => Statics.OnReset(() =>
    {
        queue.Clear();
        marked.Clear();
    });

    public static void Mark(IArranged part)
    {
        if (marked.Add(part))
            queue.Enqueue(part, -Canvas.Depth(part.Transform));
    }

    public static void Run()
    {
        for (var i = 0; queue.TryDequeue(out var part, out _); i++)
        {
            marked.Remove(part);
            if (part is SceneComponent { IsActiveAndEnabled: false })
                continue;
            Guard.Run(part, static part => part.Arrange());
            if (i < Limit)
                continue;
            EngineLog.Warning($"{part} adapts to something that adapts to it");
            queue.Clear();
            marked.Clear();
        }
    }

    /// <summary>All on and below a rectangle, whether something has changed or not.</summary>
    public static void Rebuild(Transform at)
    {
        for (var i = 0; i < at.ChildCount; i++)
            Rebuild(at.GetChild(i));
        foreach (var component in at.Object.Components)
            if (component is IArranged part && component.IsEnabled)
                part.Arrange();
    }
}
