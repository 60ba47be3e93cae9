using System.Collections.Generic;
using System.Linq;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>The painted ground of a world. It is painted again, on a worker, when something was built on it.</summary>
public sealed class WorldGround : SceneComponent
{
    /// <summary>The bare land: water, paths, roads.</summary>
    [Authored] public GroundMap Land = null!;
    [Authored] public MeshRenderer Surface = null!;

    readonly HashSet<Foundation> foundations = [];
    Texture picture = null!;
    bool isStale, isPainting;

    protected override void OnCreated()
    {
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
        GroundShapes[] shapes = [.. foundations.Select(foundation => foundation.Shapes)];
        Workers.Run(() => Paint(Land, shapes), painted =>
        {
            isPainting = false;
            if (IsDestroyed)
                painted?.Dispose();
            else if (painted != null)
                Show(painted);
        }, "the ground");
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

    static SKBitmap Paint(GroundMap land, GroundShapes[] foundations)
    {
        using var ground = land.Copy();
        foreach (var foundation in foundations)
            foreach (var shape in foundation.Shapes)
                shape.Draw(ground);
        return ground.Shapes;
    }
}
