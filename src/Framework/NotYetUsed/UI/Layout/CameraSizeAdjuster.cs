using System;
using Quillmar.Engine;

namespace Tolvane;

public enum MatchMode { Width, Height }

/// <summary>Makes an orthographic camera see a place of a given size, whatever the shape of the window.</summary>
public sealed class CameraSizeAdjuster : SceneComponent
{
    /// <summary>In pixels.</summary>
    [Authored] public Vector2 m_ReferenceResolution = Interface.Reference;
    [Authored] public MatchMode m_MatchMode = MatchMode.Height;
    /// <summary>The other side is never cut off.</summary>
    [Authored] public bool m_NeedFit = true;
    [Authored] public float m_ReferencePixelsPerUnit = 100;
    /// <summary>None: the one on the same object.</summary>
    [Authored] public Camera? m_Camera;

    protected override void OnCreated()
    {
        m_Camera ??= Object.Get<Camera>();
        Adjust();
    }

    public void Adjust()
    {
        if (m_Camera == null)
            return;
        var (screen, wanted) = (App.Device.Screen, m_ReferenceResolution / m_ReferencePixelsPerUnit);
        var aspect = screen.Width / (float)Math.Max(1, screen.Height);
        var (size, least) = m_MatchMode == MatchMode.Height
            ? (wanted.Y / 2, wanted.X / aspect / 2)
            : (screen.Width / (aspect * m_ReferencePixelsPerUnit * 2), wanted.Y / 2);
        m_Camera.OrthographicSize = m_NeedFit ? MathF.Max(size, least) : size;
    }
}
