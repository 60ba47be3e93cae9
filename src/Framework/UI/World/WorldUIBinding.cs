using Quillmar.Engine;

namespace Tolvane;

/// <summary>Puts a part of the interface where the main camera sees a place or a thing of the world.</summary>
public sealed class WorldUIBinding
{
    public enum BindMode { None, Position, Transform }

    Transform? m_TargetUI, m_TargetObject;
    Vector3 m_TargetPosition;
    BindMode m_BindMode;

    /// <summary>Added to the place in the world.</summary>
    public Vector3 worldOffset { get; set; }

    /// <summary>Added on the canvas, in its units.</summary>
    public Vector3 uiOffset { get; set; }

    /// <summary>Where the followed thing is drawn. Once it is gone, its last place counts.</summary>
    public Vector3 followed
    {
        get
        {
            if (m_BindMode == BindMode.Transform && m_TargetObject.Exists())
                m_TargetPosition = m_TargetObject.Drawn.Translation;
            return m_TargetPosition;
        }
    }

    public void Set(Transform? ui, Vector3 position, Vector3 uiOffset, Vector3 worldOffset)
    {
        m_TargetPosition = position;
        Bind(ui, BindMode.Position, uiOffset, worldOffset);
    }

    public void Set(Transform? ui, Transform? worldObj, Vector3 uiOffset, Vector3 worldOffset)
    {
        m_TargetObject = worldObj;
        Bind(ui, worldObj.Exists() ? BindMode.Transform : BindMode.None, uiOffset, worldOffset);
    }

    void Bind(Transform? ui, BindMode mode, Vector3 uiOffset, Vector3 worldOffset)
    {
        m_TargetUI = ui;
        m_BindMode = ui.Exists() ? mode : BindMode.None;
        this.uiOffset = uiOffset;
        this.worldOffset = worldOffset;
        // Its parts would quiver against each other while it glides over the screen.
        if (ui is RectTransform rect)
            rect.IsOnPixels = true;
        Update();
    }

    public void Update()
    {
        if (m_BindMode != BindMode.None && Cameras.Main is { } camera && m_TargetUI.Exists() && m_TargetUI.Parent is RectTransform canvas)
            ScenePosition2UIPosition(camera, canvas, followed + worldOffset, m_TargetUI, uiOffset);
    }

    /// <summary>Puts a child of the rectangle where the scene's camera sees a place.</summary>
    public static void ScenePosition2UIPosition(Camera sceneCamera, RectTransform canvasRT,
        Vector3 posInScene, Transform uiTarget, Vector3 offset = default)
    {
        var seen = sceneCamera.ToScreen(posInScene);
        if (canvasRT.FromScreen(new(seen.X, seen.Y), out var local))
            uiTarget.LocalPosition = new Vector3(local, 0) + offset;
    }

    public static void ScenePosition2UIPosition(Camera sceneCamera, Camera uiCamera,
        Vector3 posInScene, Transform uiTarget, Vector3 offset = default)
    {
        CustomExtensions.ScenePosition2UIPosition(sceneCamera, uiCamera, posInScene, uiTarget);
        uiTarget.LocalPosition += offset;
    }
}
