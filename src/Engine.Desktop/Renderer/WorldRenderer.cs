using System;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>Draws what the cameras see.</summary>
public sealed class WorldRenderer(GL gl) : IDisposable
{
    public GL GL { get; } = gl;

    /// <summary>Asked for each camera in each frame: whoever wants to draw something adds its passes to the view.</summary>
    public event Action<View>? Collecting;

    internal void Collect(View view) => Collecting?.Invoke(view);

    public void Dispose() { }
}
