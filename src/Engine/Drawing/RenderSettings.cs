using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>How cameras draw. Those that share an object share its features.</summary>
public sealed class RenderSettings : IShared
{
    /// <summary>The view of the world.</summary>
    public static readonly RenderSettings World = new();

    static RenderSettings() => Statics.OnReset(() =>
    {
        World.Features.Clear();
        World.ShowsFeatures = null;
    });

    /// <summary>Models in front of nothing, as in the interface.</summary>
    public static readonly RenderSettings Plain = new() { HasShadows = false, HasHaze = false, HasPostProcessing = false };

    public bool HasShadows { get; set; } = true;
    public bool HasHaze { get; set; } = true;
    public bool HasPostProcessing { get; set; } = true;

    /// <summary>What is drawn besides the world itself, in this order.</summary>
    public List<RenderFeature> Features { get; } = [];

    /// <summary>None: as the computer can bear it.</summary>
    public bool? ShowsFeatures { get; set; }
}

/// <summary>The settings of something that adds passes of its own; the window knows how to draw each kind.</summary>
public abstract class RenderFeature
{
    public string Name { get; set; } = "";
    public bool IsActive { get; set; } = true;
}
