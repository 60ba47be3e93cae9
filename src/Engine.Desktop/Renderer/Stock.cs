/*
 * Keeps renderers sorted into groups that share mesh, material and settings, and shares one
 * ModelBuffer among the groups of a mesh. Update runs once a frame over all renderers: pictures,
 * texts and lines are listed anew in Sheets, while others get a Memory at first sight that is
 * merely updated from then on. Find hands out the group for a renderer, making it when needed.
 * Sweep then frees what is empty or unused.
 */
using System;
using System.Collections.Generic;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>Everything that can be seen, in groups of which each is one draw. What does not change is left alone.</summary>
sealed class Stock(GL gl) : IDisposable
{
    const double SecondsKept = 30;

    readonly Dictionary<Likeness, Group> byLikeness = [];
    readonly Dictionary<Mesh, ModelBuffer> models = [];
    readonly HashSet<Mesh> inUse = [];
    double nextSweep;

    /// <summary>Solid ones first, those of one surface and material side by side.</summary>
    public List<Group> Groups { get; } = [];

    /// <summary>Pictures, texts and lines, as they are found in this frame.</summary>
    public List<Renderer> Sheets { get; } = [];

    public void Update()
    {
        Sheets.Clear();
        var all = Renderer.All;
        for (var i = 0; i < all.Count; i++)
            try
            {
                Update(all[i]);
            }
            catch (Exception exception)
            {
                // A motion went wrong; everything else must still be drawn.
                EngineLog.Exception(exception, all[i].ToString());
            }
        Sweep();
    }

    void Update(Renderer renderer)
    {
        // A memory made by another Stock does not count; Welcome replaces it with one of this
        // Stock.
        if (renderer.Memory is Memory memory && memory.Stock == this)
            memory.Update();
        else if (renderer is PictureRenderer or TextRenderer or LineRenderer)
            Sheets.Add(renderer);
        else
            Welcome(renderer);
    }

    void Welcome(Renderer renderer)
    {
        Memory? memory = renderer switch
        {
            MeshRenderer thing => new ModelMemory(this, thing),
            FigureRenderer figure => new FigureMemory(this, figure),
            SwarmRenderer swarm => new SwarmMemory(this, swarm),
            _ => null,
        };
        // Stored before its first update, so a renderer that throws there is not given a new
        // memory in each frame.
        renderer.Memory = memory;
        memory?.Update();
    }

    public T Find<T>(Renderer renderer, Mesh mesh) where T : Group
    {
        var likeness = new Likeness(typeof(T), mesh, renderer.Shown, renderer.CastsShadow, renderer.RenderingLayers);
        if (byLikeness.TryGetValue(likeness, out var known))
            return (T)known;
        if (!models.TryGetValue(mesh, out var model))
            models[mesh] = model = new(gl, mesh);
        Group group = typeof(T) == typeof(ModelGroup) ? new ModelGroup(likeness, model)
            : typeof(T) == typeof(FigureGroup) ? new FigureGroup(likeness, model) : new SwarmGroup(likeness, model);
        byLikeness[likeness] = group;
        var at = Groups.Count;
        // Walks back only past groups that rank strictly later, so equals keep the order of their
        // making. The place is found once, on insertion.
        while (at > 0 && IsBefore(group, Groups[at - 1]))
            at--;
        Groups.Insert(at, group);
        return (T)group;
    }

    static bool IsBefore(Group one, Group other) => Rank(one).CompareTo(Rank(other)) < 0;

    /// <summary>
    /// False sorts before true, which puts solid groups first. The hash has no meaning as an order;
    /// it only brings equal materials together.
    /// </summary>
    static (bool, int, string, int) Rank(Group group) =>
        (group.Surface.IsTransparent, group.Surface.Order, group.Surface.Name,
            System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(group.Material));

    /// <summary>Frees what has not stood anywhere for a while.</summary>
    void Sweep()
    {
        // A group goes if it is empty at the moment of a sweep, even if it emptied just before.
        if (Clock.RealNow < nextSweep)
            return;
        nextSweep = Clock.RealNow + SecondsKept;
        inUse.Clear();
        // Backwards, so that removing one does not shift those still to be visited.
        for (var i = Groups.Count - 1; i >= 0; i--)
            if (Groups[i].Members > 0)
                inUse.Add(Groups[i].Mesh);
            else
            {
                // Must leave together with its entry in Groups, or Find would hand out a group
                // that is no longer listed.
                byLikeness.Remove(Groups[i].Likeness);
                Groups.RemoveAt(i);
            }
        foreach (var (mesh, model) in models)
            if (!inUse.Contains(mesh))
            {
                model.Dispose();
                // A Dictionary allows removal while it is enumerated, though not adding.
                models.Remove(mesh);
            }
    }

    public void Dispose()
    {
        foreach (var model in models.Values)
            model.Dispose();
        models.Clear();
    }
}
