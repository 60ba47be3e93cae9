using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Something that cameras see. Live ones stand in <see cref="All"/>; the window draws from there.</summary>
public abstract class Renderer : SceneComponent
{
    static readonly List<Renderer> all = [];
    int place = -1;

    static Renderer() => Statics.OnReset(all.Clear);

    public static IReadOnlyList<Renderer> All => all;

    [Authored] public Material SharedMaterial = Material.Paint;
    [Authored] public bool CastsShadow = true;

    /// <summary>Covers the surface's colours by the share in W.</summary>
    [Authored] public Vector4 Tint;

    Material? own;

    /// <summary>The renderer's own copy, made when it is first asked for.</summary>
    public Material Material => own ??= SharedMaterial.Copy();

    /// <summary>What it is drawn with: its own material if it has one.</summary>
    public Material Shown => own ?? SharedMaterial;

    /// <summary>Back to the shared one.</summary>
    public void DropMaterial() => own = null;

    protected internal override void OnEnabled()
    {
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
    }
}
