using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

public interface IRendererMemory
{
    /// <summary>The renderer was switched off; it may come back.</summary>
    void Leave();
}

/// <summary>Something that cameras see. Live ones stand in <see cref="All"/>; the window draws from there.</summary>
public abstract class Renderer : SceneComponent
{
    /// <summary>The one of the <see cref="RenderingLayers"/> whose models show as a pale shape through whatever hides them.</summary>
    public const uint NeverHidden = 1u << 31;

    static readonly List<Renderer> all = [], watched = [];
    int place = -1;

    static Renderer() => Statics.OnReset(() =>
    {
        all.Clear();
        watched.Clear();
    });

    public static IReadOnlyList<Renderer> All => all;

    [Authored] public Material SharedMaterial = Material.Paint;
    [Authored] public bool CastsShadow = true;

    /// <summary>Covers the surface's colours by the share in W.</summary>
    [Authored] public Vector4 Tint;

    /// <summary>Which render features take notice of it, one bit each.</summary>
    [Authored] public uint RenderingLayers = 1;

    Material? own;
    Action<bool>? seenChanged;
    bool wasSeen;

    /// <summary>The renderer's own copy, made when it is first asked for.</summary>
    public Material Material => own ??= SharedMaterial.Copy();

    /// <summary>What it is drawn with: its own material if it has one.</summary>
    public Material Shown => own ?? SharedMaterial;

    /// <summary>Back to the shared one.</summary>
    public void DropMaterial() => own = null;

    /// <summary>What the window remembers of it from frame to frame.</summary>
    public IRendererMemory? Memory { get; set; }

    /// <summary>The object's layer, as cameras ask for it.</summary>
    public uint LayerBit { get; private set; }

    /// <summary>A ball in the world around all that it shows.</summary>
    public virtual (Vector3 Middle, float Radius) Reach => Around((default, 1));

    /// <summary>A camera sees it in this frame.</summary>
    public bool IsSeen
    {
        get
        {
            if (!IsActiveAndEnabled)
                return false;
            var (middle, radius) = Reach;
            foreach (var camera in Cameras.All)
                if (camera.Sees(Object.Layer) && new Frustum(camera).Touches(middle, radius))
                    return true;
            return false;
        }
    }

    /// <summary>Called when it comes into the view of any camera, and with false when the last one loses it.</summary>
    public event Action<bool>? SeenChanged
    {
        add
        {
            if (seenChanged == null)
                watched.Add(this);
            seenChanged += value;
        }
        remove
        {
            seenChanged -= value;
            if (seenChanged == null)
                watched.Remove(this);
        }
    }

    internal static void Watch()
    {
        for (var i = watched.Count - 1; i >= 0; i--)
        {
            var renderer = watched[i];
            var isSeen = renderer.IsSeen;
            if (isSeen != renderer.wasSeen)
            {
                renderer.wasSeen = isSeen;
                Guard.Run((renderer.seenChanged, isSeen), static change => change.seenChanged?.Invoke(change.isSeen));
            }
            if (renderer.IsDestroyed)
                watched.Remove(renderer);
        }
    }

    protected internal override void OnEnabled()
    {
        LayerChanged();
        place = all.Count;
        all.Add(this);
    }

    protected internal override void OnDisabled()
    {
        if (place < 0)
            return;
        all[place] = all[^1];
        all[place].place = place;
        all.RemoveAt(all.Count - 1);
        place = -1;
        Memory?.Leave();
    }

    protected internal override void LayerChanged() => LayerBit = 1u << Object.Layer;

    /// <summary>A ball of the object's own frame, as it lies in the world.</summary>
    protected (Vector3 Middle, float Radius) Around((Vector3 Middle, float Radius) ball)
    {
        var frame = Transform.Drawn;
        return (Vector3.Transform(ball.Middle, frame), ball.Radius * Frustum.LargestScale(frame));
    }

    /// <summary>Around points of the world.</summary>
    protected static (Vector3 Middle, float Radius) Around(List<Vector3> points, float margin)
    {
        if (points.Count == 0)
            return default;
        var (low, high) = (points[0], points[0]);
        foreach (var point in points)
            (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
        return ((low + high) / 2, Vector3.Distance(low, high) / 2 + margin);
    }
}
