using Quillmar.Engine;

namespace Tolvane;

/// <summary>Opens a small window where the player tapped, towards the middle of the screen.</summary>
public sealed class PositionAdjuster : SceneComponent
{
    [Authored] public RectTransform m_Root = null!;
    [Authored] public Vector2 m_Offset;
    /// <summary>It grows for so long; 0 is at once.</summary>
    [Authored] public float m_AnimTime = 0.2f;
    [Authored] public Ease m_AnimEase = Ease.OutQuint;
    [Authored] public Vector2 m_CenterVec = new(0.5f);

    Rect m_ParentRect;

    protected override void OnCreated() => m_ParentRect = this.RectTransform.Rect;

    public void AdjustPosition()
    {
        Tweens.Kill(m_Root);
        (m_Root.LocalScale, m_Root.Pivot) = (Vector3.One, m_CenterVec);
        m_Root.Position = Interface.FromScreen(Input.Pointer);
        var place = m_Root.LocalPosition + new Vector3(m_Offset, 0);
        m_Root.LocalPosition = place with { Z = 0 };

        // Away from the nearer half of the screen, but never over the left or lower edge.
        var (low, half) = (m_Root.OffsetMin, m_Root.Size / 2);
        m_Root.Pivot = new(
            low.X - half.X >= m_ParentRect.Left && Input.Pointer.X > Interface.Pixels.X / 2 ? 1 : 0,
            low.Y - half.Y >= m_ParentRect.Bottom && Input.Pointer.Y > Interface.Pixels.Y / 2 ? 1 : 0);
        m_Root.LocalPosition = place with { Z = 0 };
        if (m_AnimTime <= 0)
            return;
        m_Root.LocalScale = Vector3.Zero;
        m_Root.ScaleTo(1, m_AnimTime).Eased(m_AnimEase);
    }
}
