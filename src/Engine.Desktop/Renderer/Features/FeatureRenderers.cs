using System;
using System.Collections.Generic;
using Game.Core.PostProcessing;
using Game.Core.Rendering;

namespace Quillmar.Engine.Desktop;

/// <summary>Draws one feature. It lives as long as the window.</summary>
public abstract class FeatureRenderer : IDisposable
{
    /// <summary>Asked for each camera in each frame.</summary>
    public abstract void AddRenderPasses(View view);

    public abstract void Dispose();
}

/// <summary>Knows how each kind of feature is drawn, and asks those that the camera's settings name.</summary>
sealed class FeatureRenderers(WorldRenderer renderer) : IDisposable
{
    readonly Dictionary<RenderFeature, FeatureRenderer?> known = [];

    FeatureRenderer? Make(RenderFeature feature) => feature switch
    {
        PipelineRendererFeature pipeline => new PipelineFeatureRenderer(renderer, pipeline),
        PostProcessFeature effects => new PostProcessFeatureRenderer(renderer, effects),
        PyramidFeature pyramid => new PyramidFeatureRenderer(renderer, pyramid),
        _ => null,
    };

    public void Collect(View view)
    {
        // Models within the interface and photographs go without.
        if (view.Camera.Target != null || !(view.Settings.ShowsFeatures ?? renderer.Quality.HasFeatures))
            return;
        var features = view.Settings.Features;
        for (var i = 0; i < features.Count; i++)
            if (features[i].IsActive)
                Ask(features[i], view);
    }

    void Ask(RenderFeature feature, View view)
    {
        try
        {
            if (!known.TryGetValue(feature, out var drawer))
                known[feature] = drawer = Make(feature);
            drawer?.AddRenderPasses(view);
        }
        catch (Exception exception)
        {
            feature.IsActive = false;
            EngineLog.Exception(exception, $"{feature.Name} is switched off");
        }
    }

    public void Dispose()
    {
        foreach (var drawer in known.Values)
            drawer?.Dispose();
        known.Clear();
    }
}
