/*
 * Keeps each renderer in the draw group that fits its mesh, material, shadow casting and rendering
 * layers. Update compares the renderer with its group; on a difference it leaves, gets a fitting
 * group from Stock and joins it. Models then push their matrix into a slot of the group, and only
 * when something has changed. Figures hold layer and bounding ball ready to be read and fill in
 * bones when Place is called, while swarms merely join and expose their renderer.
 */
using System;

namespace Quillmar.Engine.Desktop;

/// <summary>What is remembered of a renderer: the group it stands in, and how it looked when it was last placed.</summary>
abstract class Memory(Stock stock) : IRendererMemory
{
    public readonly Stock Stock = stock;

    /// <summary>Once a frame: brings group and place in line with the renderer.</summary>
    public abstract void Update();

    /// <summary>
    /// Clears the group as well, so a second call does nothing and the next Update searches for a
    /// group afresh.
    /// </summary>
    public abstract void Leave();
}

sealed class ModelMemory(Stock stock, MeshRenderer renderer) : Memory(stock)
{
    /// <summary>For parts without a clock of their own.</summary>
    static readonly PartClock gameTime = new();

    readonly Transform transform = renderer.Transform;
    ModelGroup? group;
    int version;
    /// <summary>
    /// True while the model glides or has a motion. It still holds in the first update after the
    /// movement ends, so the resting place is written once before updates are skipped.
    /// </summary>
    bool moves;
    uint layer;
    Vector4 tint;

    /// <summary>
    /// The slot that the group gave out in Add. Put and Remove address the model by it.
    /// </summary>
    public int Index { get; set; }

    public override void Update()
    {
        if (group == null || renderer.Mesh != group.Mesh || renderer.Shown != group.Material
            || renderer.CastsShadow != group.CastsShadow || renderer.RenderingLayers != group.RenderingLayers)
        {
            Leave();
            if (renderer.Mesh is not { Indices.Length: > 0 })
                return;
            group = Stock.Find<ModelGroup>(renderer, renderer.Mesh);
            Index = group.Add(this);
            moves = true;
        }
        var motion = renderer.Motion;
        if (!moves && transform.Version == version && renderer.Tint == tint && renderer.LayerBit == layer && motion == null)
            return;
        // Asking for the true place is what makes the next change noticeable.
        var frame = transform.World;
        version = transform.Version;
        tint = renderer.Tint;
        layer = renderer.LayerBit;
        moves = transform.IsGliding || motion != null;
        if (moves)
            frame = transform.Drawn;
        // The motion stands on the left, so it acts in the model's own space before the frame
        // places it in the world.
        if (motion != null)
            frame = motion((renderer.PartClock ?? gameTime).Time) * frame;
        group.Put(Index, frame, tint, layer);
    }

    public override void Leave()
    {
        group?.Remove(Index);
        group = null;
    }
}

sealed class FigureMemory(Stock stock, FigureRenderer renderer) : Memory(stock)
{
    FigureGroup? group;
    /// <summary>
    /// Taken in Update and used by Place, so Update has to come first in a frame.
    /// </summary>
    Matrix4x4 frame;

    public uint Layer { get; private set; }
    public Vector4 Ball { get; private set; }
    public byte Look { get; set; }

    public override void Update()
    {
        if (group == null || renderer.Figure != group.Mesh || renderer.Shown != group.Material
            || renderer.CastsShadow != group.CastsShadow || renderer.RenderingLayers != group.RenderingLayers)
        {
            Leave();
            if (renderer.Figure is not { Indices.Length: > 0 })
                return;
            group = Stock.Find<FigureGroup>(renderer, renderer.Figure);
            group.Add(this);
        }
        frame = renderer.Transform.Drawn;
        Layer = renderer.LayerBit;
        var (middle, radius) = renderer.Reach;
        Ball = new(middle, radius);
    }

    /// <summary>
    /// Bones that the pose does not cover get the figure's own frame: with 20 matrices for 24
    /// bones, the last four do.
    /// </summary>
    public void Place(Span<Placement> bones)
    {
        var pose = renderer.Bones;
        for (var i = 0; i < bones.Length; i++)
            bones[i] = new(pose != null && i < pose.Length ? pose[i] * frame : frame, renderer.Tint);
    }

    public override void Leave()
    {
        group?.Remove(this);
        group = null;
    }
}

sealed class SwarmMemory(Stock stock, SwarmRenderer renderer) : Memory(stock)
{
    SwarmGroup? group;

    public SwarmRenderer Renderer => renderer;

    public override void Update()
    {
        if (group != null && renderer.Mesh == group.Mesh && renderer.Shown == group.Material
            && renderer.CastsShadow == group.CastsShadow && renderer.RenderingLayers == group.RenderingLayers)
            return;
        Leave();
        if (renderer.Mesh is not { Indices.Length: > 0 })
            return;
        group = Stock.Find<SwarmGroup>(renderer, renderer.Mesh);
        group.Add(this);
    }

    public override void Leave()
    {
        group?.Remove(this);
        group = null;
    }
}
