using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;
using SkiaSharp;
using Tolvane;

namespace Quillmar.Content;

/// <summary>The painted ground of a world. It is painted again, on a worker, when something was built on it.</summary>
public sealed class WorldGround : SceneComponent, IWorldGround
{
    /// <summary>The bare land: water, paths, roads.</summary>
    [Authored] public GroundMap Land = null!;
    [Authored] public MeshRenderer Surface = null!;

    /// <summary>Seconds from one picture to the next, and how large new yards are in each.</summary>
    const float Pace = 0.05f;
    static readonly float[] growth = [0.45f, 0.75f, 0.95f, 1], whole = [1];

    /// <summary>Seconds in which a new world puts up its buildings; a slow computer needs more, as long as the curtain is closed.</summary>
    const double Arrival = 3;

    readonly HashSet<Foundation> foundations = [];
    HashSet<Foundation> painted = [];
    Texture picture = null!;
    double begin;
    bool isStale, isPainting;

    public bool IsPainted => !isStale && !isPainting;

    protected override void OnCreated()
    {
        begin = Clock.Now;
        picture = new(Land.Shapes);
        Surface.SharedMaterial = Land.Surface(picture);
    }

    internal void Change(Foundation foundation, bool stands)
    {
        isStale = true;
        if (stands)
            foundations.Add(foundation);
        else
            foundations.Remove(foundation);
    }

    protected override void OnLateFrame()
    {
        if (!isStale || isPainting)
            return;
        (isStale, isPainting) = (false, true);
        GroundShapes[] old = [.. foundations.Where(painted.Contains).Select(foundation => foundation.Shapes)];
        GroundShapes[] added = [.. foundations.Except(painted).Select(foundation => foundation.Shapes)];
        // A world that has just come is there as it is.
        var hasArrived = Clock.Now > begin + Arrival && !UIMgr.S.IsPanelWanted(UIID.CrossPanel);
        var sizes = hasArrived && added.Length > 0 ? growth : whole;
        painted = [.. foundations];
        Workers.Run(() => Paint(Land, old, added, sizes), pictures => Show(pictures ?? [], 0), "the ground");
    }

    void Show(SKBitmap[] pictures, int next)
    {
        isPainting = next < pictures.Length;
        if (!isPainting)
            return;
        if (IsDestroyed)
            pictures[next].Dispose();
        else
            Show(pictures[next]);
        Tweens.Call(Pace, () => Show(pictures, next + 1));
    }

    protected override void OnDestroyed() => Show(Land.Shapes);

    /// <summary>The one before goes at once: the collector does not know that it weighs megabytes.</summary>
    void Show(SKBitmap shapes)
    {
        var before = picture.Pixels;
        picture.Change(shapes);
        if (before != Land.Shapes)
            before.Dispose();
    }

    static SKBitmap[] Paint(GroundMap land, GroundShapes[] old, GroundShapes[] added, float[] sizes)
    {
        using var before = land.Copy();
        Draw(old, before, 1);
        return Array.ConvertAll(sizes, size =>
        {
            // Full size comes last: what was there before may be painted over.
            using var copy = size < 1 ? before.Copy() : null;
            var ground = copy ?? before;
            Draw(added, ground, size);
            return ground.Shapes;
        });
    }

    static void Draw(GroundShapes[] foundations, GroundMap ground, float size)
    {
        foreach (var foundation in foundations)
            foreach (var shape in foundation.Shapes)
                shape.Draw(ground, size);
    }
}
