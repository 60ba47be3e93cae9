using System;
using System.Collections.Generic;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// A camera's picture in the making: what the camera sees, the passes that draw it, and the film on which they draw. The
/// same object serves one camera after the other.
/// </summary>
public sealed class View
{
    readonly List<RenderPass> passes = [];
    readonly Placements placements = new();

    internal WorldInputs inputs;
    internal Sight sight;

    internal View(WorldRenderer renderer) => Renderer = renderer;

    public WorldRenderer Renderer { get; }
    public GL GL => Renderer.GL;
    public Camera Camera { get; private set; } = null!;
    public RenderSettings Settings => Camera.Settings;
    public Film Film { get; private set; } = null!;
    public int Width => Film.Width;
    public int Height => Film.Height;

    /// <summary>From the world to OpenGL's clip space; the same for the sun's view of the shadowed ground.</summary>
    public Matrix4x4 ToClip => inputs.View;
    public Matrix4x4 ToSun => inputs.SunView;

    /// <summary>To be set by passes before they are drawn: solid surfaces also write their facing.</summary>
    public bool NeedsNormals { get; set; }

    internal ReadOnlySpan<Placement> Placements => placements.All;

    /// <summary>For this camera and this frame only.</summary>
    public void Add(RenderPass pass)
    {
        if (pass.Point >= PassPoint.BeforePostProcessing && !Settings.HasPostProcessing)
            return;
        // Few passes, nearly in order: each slips past those that must come later.
        var at = passes.Count;
        while (at > 0 && passes[at - 1].Point > pass.Point)
            at--;
        passes.Insert(at, pass);
    }

    internal void Begin(Camera camera, Film film, int shadowSize)
    {
        (Camera, Film, NeedsNormals) = (camera, film, false);
        passes.Clear();
        placements.Clear();
        inputs = WorldInputs.Of(camera, shadowSize, out sight);
        foreach (var group in Renderer.Stock.Groups)
            group.Collect(sight, placements);
        Renderer.Sheets.Collect(Renderer.Stock.Sheets, sight, inputs, Height);
    }

    internal void Prepare()
    {
        // Passes may add further ones meanwhile.
        for (var i = 0; i < passes.Count; i++)
            passes[i].Begin(this);
    }

    internal void Run()
    {
        foreach (var pass in passes)
        {
            if (pass.Point >= PassPoint.BeforePostProcessing)
                Film.Flatten();
            Bind();
            pass.Draw(this);
        }
        foreach (var pass in passes)
            pass.End(this);
    }

    /// <summary>Back to the camera's own film, after drawing elsewhere.</summary>
    public void Bind()
    {
        Renderer.Forget();
        Film.Bind(NeedsNormals);
        GL.Enable(EnableCap.DepthTest);
        GL.Enable(EnableCap.CullFace);
    }

    /// <summary>Draws the models that the camera sees.</summary>
    /// <param name="instead">In place of their own surfaces; made with <see cref="Surfaces.ModelVertex"/> or the like.</param>
    /// <param name="renderingLayers">Only those that share a bit with it.</param>
    public void DrawModels(Shader? instead = null, uint renderingLayers = uint.MaxValue, bool transparent = false)
    {
        foreach (var group in Renderer.Stock.Groups)
            if (group.Seen.Count > 0 && group.Surface.IsTransparent == transparent && (group.RenderingLayers & renderingLayers) != 0)
                Renderer.DrawGroup(group, group.Seen, group.Detail, instead);
    }

    internal void DrawShadows(Shader shader)
    {
        foreach (var group in Renderer.Stock.Groups)
            if (group.CastsShadow && group.Shading.Count > 0 && !group.Surface.IsTransparent)
                Renderer.DrawGroup(group, group.Shading, Detail.Shadow, shader);
    }
}
