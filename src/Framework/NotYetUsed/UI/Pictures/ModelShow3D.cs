using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shows a living model within the interface: put it below the camera's root.</summary>
public sealed class ModelShow3D : SceneComponent
{
    [Authored] public RawImage m_Image = null!;
    /// <summary>Belongs to this view and ends with it.</summary>
    [Authored] public Camera m_Camera = null!;
    [Authored] public RenderTextureConfig m_Config = new();

    RenderTarget? m_RenderTexture;

    public Transform cameraRoot => m_Camera.Transform;

    protected override void OnCreated()
    {
        m_RenderTexture = m_Config.Allocate();
        m_Image.Texture = m_Camera.Target = m_RenderTexture;
        ModelShow3DMgr.S.AddModelShow(this);
    }

    protected override void OnDestroyed()
    {
        m_RenderTexture?.Dispose();
        m_Camera.Object.Destroy();
    }
}
