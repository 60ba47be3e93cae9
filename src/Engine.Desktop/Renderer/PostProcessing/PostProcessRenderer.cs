using System;
using System.Collections.Generic;
using System.Diagnostics;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

/// <summary>Labels an effect and says at which points it belongs.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class PostProcessAttribute(string name, PostProcessInjectionPoint injectionPoint, bool shareInstance = false) : Attribute
{
    public string Name => name;
    public PostProcessInjectionPoint InjectionPoint => injectionPoint;
    /// <summary>One object serves all lists that name it.</summary>
    public bool ShareInstance => shareInstance;

    public static PostProcessAttribute? GetAttribute(Type? type) => type == null ? null
        : (PostProcessAttribute?)GetCustomAttribute(type, typeof(PostProcessAttribute), inherit: false);
}

/// <summary>Knows what the effect of that name costs the processor.</summary>
public sealed class ProfilingSampler(string name)
{
    public string Name => name;

    /// <summary>The last time.</summary>
    public TimeSpan Elapsed { get; private set; }

    internal void End(long start) => Elapsed = Stopwatch.GetElapsedTime(start);
}

/// <summary>What a pass must be able to read besides the picture.</summary>
[Flags]
public enum PassInput { None, Depth, Normal }

/// <summary>Draws one effect. The view stands for the camera whose picture is being made.</summary>
public abstract class PostProcessRenderer : IDisposable
{
    readonly List<EffectTarget> targets = [];
    bool m_Initialized, m_ShowHide;

    protected PostProcessFeatureData postProcessFeatureData { get; private set; } = null!;
    protected WorldRenderer Renderer { get; private set; } = null!;
    protected EffectPainter Painter => Renderer.Painter;

    /// <summary>It threw or lacks its shader, and counts as inactive from then on.</summary>
    internal bool IsOff { get; set; }

    public ProfilingSampler profilingSampler => field ??= new(PostProcessAttribute.GetAttribute(GetType())?.Name ?? "");

    /// <summary>It runs also for cameras of those who work on the scene (<see cref="Camera.IsSceneView"/>).</summary>
    public virtual bool visibleInSceneView => true;

    public virtual PassInput input => PassInput.None;

    /// <summary>It fills the destination from the source; otherwise only targets of its own.</summary>
    public virtual bool renderToCamera => true;

    /// <summary>It can bear that the source is the camera's picture, on which it draws.</summary>
    public virtual bool dontCareSourceTargetCopy => false;

    public abstract bool IsActive(View view);

    /// <summary>Before it is active for the first time.</summary>
    public virtual void Setup() { }

    public virtual void AddRenderPasses(View view) { }
    public virtual void OnCameraSetup(View view) { }

    /// <param name="destination">None unless it renders to the camera.</param>
    public abstract void Render(View view, IDrawn source, IDrawn? destination);

    public virtual void OnCameraCleanup(View view) { }

    /// <summary>It has become active, or is no longer.</summary>
    public virtual void ShowHide(bool showHide) { }

    /// <summary>A picture of its own, whose memory is free while the effect is not active.</summary>
    protected EffectTarget NewTarget()
    {
        targets.Add(new(Renderer.GL));
        return targets[^1];
    }

    void ReleaseTargets()
    {
        foreach (var target in targets)
            target.Dispose();
    }

    /// <summary>May be called several times.</summary>
    public virtual void Dispose()
    {
        ReleaseTargets();
        GC.SuppressFinalize(this);
    }

    internal void SetupInternal(WorldRenderer renderer, PostProcessFeatureData data)
    {
        if (m_Initialized)
            return;
        m_Initialized = true;
        (Renderer, postProcessFeatureData) = (renderer, data);
        Setup();
    }

    internal void ShowHideInternal(View view)
    {
        var isActive = !IsOff && IsActive(view);
        if (m_ShowHide == isActive)
            return;
        m_ShowHide = isActive;
        if (!isActive)
            ReleaseTargets();
        ShowHide(isActive);
    }

    /// <summary>Without the shader the effect is off.</summary>
    protected Material GetMaterial(string? shader)
    {
        var material = Painter.GetMaterial(shader);
        IsOff |= material == null;
        return material!;
    }

    /// <summary>Brings places of the screen, with their distance, into the camera's space.</summary>
    protected static Vector4 UVToView(View view)
    {
        var projection = view.Camera.Projection;
        return new(2 / projection.M11, -2 / projection.M22, -1 / projection.M11, 1 / projection.M22);
    }

    /// <summary>One pixel and the whole size.</summary>
    protected static Vector4 TexelSize(int width, int height) => new(1f / width, 1f / height, width, height);

    public static (int Width, int Height) DescriptorDownSample(int width, int height, int downSample) =>
        (Math.Max(1, width / downSample), Math.Max(1, height / downSample));
}

/// <summary>An effect that is active where volumes say so.</summary>
public abstract class PostProcessVolumeRenderer<T> : PostProcessRenderer where T : VolumeSetting
{
    protected static T settings => VolumeStack.Get<T>();

    public override bool IsActive(View view) => settings is { active: true, enabled.overrideState: true } && settings.IsActive();
}
