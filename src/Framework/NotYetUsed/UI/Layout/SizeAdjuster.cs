using Quillmar.Engine;

namespace Tolvane;

/// <summary>Keeps its element as large as another one.</summary>
public sealed class SizeAdjuster : SceneComponent
{
    [Authored] public RectTransform? m_Target;
    [Authored] public Vector2 m_Offset;

    protected override void OnFrame()
    {
        if (m_Target != null)
            this.RectTransform.SizeDelta = m_Target.Size + m_Offset;
    }
}
