using System;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// Where a pass stands in a camera's picture. Any number in between will do; passes of equal numbers run in the order in
/// which they were added.
/// </summary>
public enum PassPoint
{
    BeforeShadows = 50,
    Shadows = 100,
    AfterShadows = 150,
    BeforeOpaque = 250,
    Opaque = 275,
    AfterOpaque = 300,
    Sky = 375,
    AfterSky = 400,
    Transparent = 475,
    AfterTransparent = 500,
    /// <summary>From here on the picture has one sample a pixel.</summary>
    BeforePostProcessing = 550,
    AfterPostProcessing = 600,
}

/// <summary>One step of drawing a camera's picture. It may live as long as the window and be added for many cameras.</summary>
public abstract class RenderPass(PassPoint point) : IDisposable
{
    public PassPoint Point { get; set; } = point;

    /// <summary>It threw, and is left out from then on.</summary>
    public bool HasFailed { get; internal set; }

    /// <summary>Without it there is no picture: it is tried again in each frame.</summary>
    internal virtual bool IsNeeded => false;

    /// <summary>Before the first pass of this camera is drawn.</summary>
    public virtual void Begin(View view) { }

    /// <summary>The camera's target is bound, with depth test and writing on, blending off.</summary>
    public abstract void Draw(View view);

    /// <summary>After the last pass of this camera.</summary>
    public virtual void End(View view) { }

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
