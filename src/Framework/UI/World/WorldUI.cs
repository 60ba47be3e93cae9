using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Keeps a part of the interface over the world while the camera moves. Say how high above it (<see cref="worldOffset"/>)
/// before you say what it follows: it goes there at once.
/// </summary>
public abstract class WorldUI : WorldAnchor
{
    /// <summary>How far beyond the window it still follows, as a share of its size.</summary>
    const float Beyond = 0.2f;

    [Authored] Transform? m_TargetUI;
    [Authored] Vector3 m_WorldOffset;
    [Authored] Vector3 m_UIOffset;
    [Authored] public WorldUIBindUpdateType m_UpdateType;

    protected readonly WorldUIBinding m_Binding = new();
    Vector3 m_ViewPos;
    bool m_IsDirty = true, m_IsInScene;

    /// <summary>What is moved: the own object, unless it is told another one.</summary>
    public Transform targetUI
    {
        get => m_TargetUI ?? Transform;
        set
        {
            m_TargetUI = value;
            Bind();
        }
    }

    /// <summary>Added to the place in the world.</summary>
    public Vector3 worldOffset
    {
        get => m_WorldOffset;
        set
        {
            m_WorldOffset = value;
            Bind();
        }
    }

    /// <summary>Added on the canvas, in its units.</summary>
    public Vector3 uiOffset
    {
        get => m_UIOffset;
        set
        {
            m_UIOffset = value;
            Bind();
        }
    }

    /// <summary>How far from the camera the followed place was when it was last looked at.</summary>
    public float zPos => m_ViewPos.Z;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetDirty();
    }

    /// <summary>It is placed in the next frame, wherever it is.</summary>
    public void SetDirty() => m_IsDirty = true;

    protected void Bind()
    {
        SetDirty();
        // A template is set up as well, but follows nothing.
        if (Object.Scene != null)
            OnWorldUIBinding();
    }

    protected virtual void OnWorldUIBinding() { }

    /// <summary>What it follows is seen, or nearly so.</summary>
    protected virtual bool IsNeedUpdate() => false;

    protected override void Place()
    {
        if (m_UpdateType == WorldUIBindUpdateType.LateUpdate)
            Step();
    }

    protected override void OnFixedStep()
    {
        if (m_UpdateType == WorldUIBindUpdateType.FixedUpdate)
            Step();
    }

    void Step()
    {
        if (!IsNeedUpdate() && !m_IsDirty)
            return;
        m_IsDirty = false;
        m_Binding.Update();
    }

    protected bool IsInView(Vector3 place)
    {
        if (Object.Layer == LayerDefine.LAYER_HIDE_UI || Cameras.Main is not { } camera)
            return false;
        m_ViewPos = camera.ToViewport(place);
        var isInScene = m_ViewPos is { X: >= -Beyond and <= 1 + Beyond, Y: >= -Beyond and <= 1 + Beyond };
        // Once more when it has just left, so that nothing of it stays at the edge of the window.
        m_IsDirty |= m_IsInScene && !isInScene;
        return m_IsInScene = isInScene;
    }
}
