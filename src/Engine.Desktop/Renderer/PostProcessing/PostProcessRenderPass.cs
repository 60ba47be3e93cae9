using System;
using System.Collections.Generic;
using System.Diagnostics;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

/// <summary>Two pictures that effects hand to each other. All passes share them.</summary>
sealed class Relay(WorldRenderer renderer) : IDisposable
{
    readonly EffectTarget m_TempRT0 = new(renderer.GL), m_TempRT1 = new(renderer.GL);

    /// <summary>The one that the next effect may fill.</summary>
    public EffectTarget Beside(IDrawn source, View view) =>
        (source == m_TempRT0 ? m_TempRT1 : m_TempRT0).Fit(view.Width, view.Height, isSmooth: false, repeats: true);

    public void Dispose()
    {
        m_TempRT0.Dispose();
        m_TempRT1.Dispose();
    }
}

/// <summary>Runs the effects of one point, each on what the one before it has made.</summary>
sealed class PostProcessRenderPass(PostProcessInjectionPoint injectionPoint, List<PostProcessRenderer> m_PostProcessRenderers,
    PostProcessFeatureData m_PostProcessFeatureData, Relay relay)
    : RenderPass(PointOf(injectionPoint))
{
    readonly List<PostProcessRenderer> m_ActivePostProcessRenderers = [];
    PassInput input;
    IDrawn source = null!;
    IDrawn? destination;

    /// <summary>Surfaces are lit as they are drawn, so what belongs between depth and light comes right after them.</summary>
    static PassPoint PointOf(PostProcessInjectionPoint point) => point switch
    {
        PostProcessInjectionPoint.BeforeRenderingGBuffer => (PassPoint)210,
        PostProcessInjectionPoint.BeforeRenderingDeferredLights => PassPoint.Opaque + 15,
        PostProcessInjectionPoint.AfterRenderingSkybox => PassPoint.AfterSky + 1,
        PostProcessInjectionPoint.BeforeRenderingPostProcessing => PassPoint.BeforePostProcessing,
        _ => PassPoint.AfterPostProcessing,
    };

    public void AddRenderPasses(View view)
    {
        if (Setup(view))
            view.Add(this);
    }

    /// <summary>Whether anything is to be drawn for this camera.</summary>
    bool Setup(View view)
    {
        m_ActivePostProcessRenderers.Clear();
        input = PassInput.None;
        foreach (var renderer in m_PostProcessRenderers)
            Try(renderer, view, static (pass, renderer, view) => pass.RenderInit(renderer, view));
        return m_ActivePostProcessRenderers.Count > 0;
    }

    void RenderInit(PostProcessRenderer renderer, View view)
    {
        if (view.Camera.IsSceneView && !renderer.visibleInSceneView)
            return;
        if (renderer.IsActive(view))
            renderer.SetupInternal(view.Renderer, m_PostProcessFeatureData);
        // Only now it may have noticed that its shader is missing.
        if (!renderer.IsOff && renderer.IsActive(view))
        {
            renderer.AddRenderPasses(view);
            m_ActivePostProcessRenderers.Add(renderer);
            input |= renderer.input;
        }
        renderer.ShowHideInternal(view);
    }

    public override void Begin(View view)
    {
        view.NeedsNormals |= (input & PassInput.Normal) != 0;
        view.NeedsDepth |= input != PassInput.None && Point >= PassPoint.BeforePostProcessing;
        foreach (var renderer in m_ActivePostProcessRenderers)
            Try(renderer, view, static (_, renderer, view) => renderer.OnCameraSetup(view));
    }

    public override void Draw(View view)
    {
        var (painter, camera, left) = (view.Renderer.Painter, (IDrawn)view.Film, 0);
        foreach (var renderer in m_ActivePostProcessRenderers)
            left += renderer.renderToCamera ? 1 : 0;
        if (input != PassInput.None)
            painter.PublishDepth(view, (input & PassInput.Normal) != 0);
        if (left > 0)
            view.Film.Resolve();
        source = camera;
        foreach (var renderer in m_ActivePostProcessRenderers)
        {
            destination = !renderer.renderToCamera ? null : --left == 0 ? camera : relay.Beside(source, view);
            // A picture with several samples is read from a copy anyway.
            if (destination == source && view.Film.IsFlat && !renderer.dontCareSourceTargetCopy)
            {
                source = relay.Beside(source, view);
                painter.Blit(camera.Texture, source);
            }
            var start = Stopwatch.GetTimestamp();
            Try(renderer, view, static (pass, renderer, view) => renderer.Render(view, pass.source, pass.destination));
            renderer.profilingSampler.End(start);
            if (!renderer.IsOff && destination != null)
                source = destination;
        }
        // The last one has failed: what the others made must still be seen.
        if (source != camera)
            painter.Blit(source.Texture, camera);
    }

    public override void End(View view)
    {
        foreach (var renderer in m_ActivePostProcessRenderers)
            Try(renderer, view, static (_, renderer, view) => renderer.OnCameraCleanup(view));
    }

    /// <summary>An effect that throws is off from then on; the others go on.</summary>
    void Try(PostProcessRenderer renderer, View view, Action<PostProcessRenderPass, PostProcessRenderer, View> step)
    {
        try
        {
            if (!renderer.IsOff)
                step(this, renderer, view);
        }
        catch (Exception exception)
        {
            renderer.IsOff = true;
            EngineLog.Exception(exception, $"{renderer.GetType().Name} is switched off");
            view.Restore();
        }
    }

    public override void Dispose()
    {
        foreach (var renderer in m_PostProcessRenderers)
            renderer.Dispose();
        base.Dispose();
    }
}
