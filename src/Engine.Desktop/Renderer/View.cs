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

    /// <summary>To be set by passes before they are drawn: solid surfaces also write their facing.</summary>
    public bool NeedsNormals { get; set; }

    /// <summary>Likewise: the depth can still be read once the picture has one sample a pixel.</summary>
    public bool NeedsDepth { get; set; }

    internal ReadOnlySpan<Placement> Placements => placements.All;

    /// <summary>For this camera and this frame only.</summary>
    public void Add(RenderPass pass)
    {
        if (pass.HasFailed || pass.Point >= PassPoint.BeforePostProcessing && !Settings.HasPostProcessing)
            return;
        // Few passes, nearly in order: each slips past those that must come later.
        var at = passes.Count;
        while (at > 0 && passes[at - 1].Point > pass.Point)
            at--;
        passes.Insert(at, pass);
    }

    internal void Begin(Camera camera, Film film, int shadowSize)
    {
        Camera = camera;
        Film = film;
        NeedsNormals = false;
        NeedsDepth = false;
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
            Try(passes[i], static (pass, view) => pass.Begin(view));
    }

    internal void Run()
    {
        foreach (var pass in passes)
        {
            if (pass.HasFailed)
                continue;
            if (pass.Point >= PassPoint.BeforePostProcessing)
                Film.Flatten(NeedsDepth);
            Bind();
            Try(pass, static (pass, view) => pass.Draw(view));
        }
        foreach (var pass in passes)
            Try(pass, static (pass, view) => pass.End(view));
    }

    /// <summary>What goes wrong in a pass must not take the rest of the picture along.</summary>
    void Try(RenderPass pass, Action<RenderPass, View> step)
    {
        try
        {
            step(pass, this);
        }
        catch (Exception exception)
        {
            pass.HasFailed = !pass.IsNeeded;
            EngineLog.Exception(exception, pass.IsNeeded ? null : $"{pass.GetType().Name} is switched off");
            Restore();
        }
    }

    /// <summary>As every pass expects it, whatever the last one has left.</summary>
    internal void Restore()
    {
        GL.Disable(EnableCap.Blend);
        GL.Disable(EnableCap.ScissorTest);
        GL.Disable(EnableCap.PolygonOffsetFill);
        GL.DepthMask(true);
        GL.ColorMask(true, true, true, true);
        GL.DepthFunc(DepthFunction.Lequal);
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
    /// <param name="tag">Those that are no part of the picture itself, but only of this pass.</param>
    /// <param name="layers">Models of which none stands on these layers are left out.</param>
    public void DrawModels(Shader? instead = null, uint renderingLayers = uint.MaxValue,
        bool transparent = false, string tag = "", uint layers = uint.MaxValue)
    {
        foreach (var group in Renderer.Stock.Groups)
            if (group.Seen.Count > 0 && group.Surface.IsTransparent == transparent
                && group.Surface.Tag == tag && (group.RenderingLayers & renderingLayers) != 0
                && (layers == uint.MaxValue || group.StandsOn(layers)))
                Renderer.DrawGroup(group, group.Seen, group.Detail, instead);
    }

    internal void DrawShadows(Shader shader)
    {
        foreach (var group in Renderer.Stock.Groups)
            if (group.CastsShadow && group.Shading.Count > 0 && !group.Surface.IsTransparent)
                Renderer.DrawGroup(group, group.Shading, Detail.Shadow, shader);
    }
}
