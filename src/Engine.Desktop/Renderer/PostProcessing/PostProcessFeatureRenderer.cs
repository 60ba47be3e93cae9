/*
 * Turns the type names in a feature's settings into effect objects, grouped into one pass for each
 * injection point. The constructor builds the passes once; AddRenderPasses then refreshes the
 * volume settings for each view and lets every pass queue itself if it has active effects. All
 * passes hand pictures on through one relay, which this class owns and disposes of after them.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

/// <summary>Makes the effects that a feature names, and has them run at their five points.</summary>
sealed class PostProcessFeatureRenderer : FeatureRenderer
{
    /// <summary>
    /// Stays empty, and the field below null, when the feature has no data; the other methods then
    /// have nothing to run.
    /// </summary>
    readonly PostProcessRenderPass[] passes = [];
    readonly UberPostProcess? m_UberPostProcessing;
    readonly Relay relay;

    public PostProcessFeatureRenderer(WorldRenderer renderer, PostProcessFeature feature)
    {
        relay = new(renderer);
        var settings = feature.m_Settings;
        if (settings.m_PostProcessFeatureData is not { } data)
        {
            EngineLog.Error("Please Add PostProcessFeatureData To PostProcessFeature");
            return;
        }
        // One dictionary for all five lists, so that an effect marked ShareInstance is the same
        // object at each point that names it.
        var shared = new Dictionary<string, PostProcessRenderer>();
        passes =
        [
            Make(PostProcessInjectionPoint.BeforeRenderingGBuffer, settings.m_RenderersBeforeRenderingGBuffer),
            Make(PostProcessInjectionPoint.BeforeRenderingDeferredLights, settings.m_RenderersBeforeRenderingDeferredLights),
            Make(PostProcessInjectionPoint.AfterRenderingSkybox, settings.m_RenderersAfterRenderingSkybox),
            Make(PostProcessInjectionPoint.BeforeRenderingPostProcessing, settings.m_RenderersBeforeRenderingPostProcessing),
            Make(PostProcessInjectionPoint.AfterRenderingPostProcessing, settings.m_RenderersAfterRenderingPostProcessing),
        ];
        m_UberPostProcessing = new(renderer, data);

        PostProcessRenderPass Make(PostProcessInjectionPoint point, List<string> names) =>
            new(point, InstantiateRenderers(names, shared), data, relay);
    }

    /// <summary>Names that are no effect's are left out.</summary>
    internal static List<PostProcessRenderer> InstantiateRenderers(List<string> names, Dictionary<string, PostProcessRenderer> shared)
    {
        var renderers = new List<PostProcessRenderer>();
        foreach (var name in names)
        {
            if (!shared.TryGetValue(name, out var renderer))
            {
                var type = Find(name);
                // The list alone decides where an effect runs; the attribute's own injection point
                // is not compared with it.
                if (type?.IsAssignableTo(typeof(PostProcessRenderer)) != true
                    || PostProcessAttribute.GetAttribute(type) is not { } attribute)
                    continue;
                renderer = (PostProcessRenderer)Activator.CreateInstance(type)!;
                // Others are not remembered, so each mention of them makes a new object.
                if (attribute.ShareInstance)
                    shared[name] = renderer;
            }
            renderers.Add(renderer);
        }
        return renderers;
    }

    /// <summary>
    /// Needs the full name with its namespace; the first loaded assembly that knows it wins.
    /// </summary>
    static Type? Find(string name)
    {
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (assembly.GetType(name) is { } type)
                return type;
        return null;
    }

    public override void AddRenderPasses(View view)
    {
        if (!view.Settings.HasPostProcessing)
            return;
        // Must come before the passes, since volume effects read these settings to tell whether
        // they are active.
        VolumeStack.Update(view.Camera.Eye);
        foreach (var pass in passes)
            pass.AddRenderPasses(view);
        // Without a curve it would only copy the picture to and fro.
        if (m_UberPostProcessing != null && VolumeStack.Get<Tonemapping>().IsActive())
            view.Add(m_UberPostProcessing);
    }

    public override void Dispose()
    {
        // A shared effect is disposed of once for each mention, so its Dispose must bear being
        // repeated.
        foreach (var pass in passes)
            pass.Dispose();
        m_UberPostProcessing?.Dispose();
        relay.Dispose();
    }
}
