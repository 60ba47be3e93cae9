using System.Collections.Generic;

namespace Quillmar.Engine.Desktop;

/// <summary>What a camera sees in this frame, and the passes that draw it. The same object serves one camera after the other.</summary>
public sealed class View
{
    readonly List<RenderPass> passes = [];

    public Camera Camera { get; private set; } = null!;
    public RenderSettings Settings => Camera.Settings;
    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>For this camera and this frame only.</summary>
    public void Add(RenderPass pass)
    {
        // Few passes, nearly in order: each slips past those that must come later.
        var at = passes.Count;
        while (at > 0 && passes[at - 1].Point > pass.Point)
            at--;
        passes.Insert(at, pass);
    }
}
