using Quillmar.Engine;

namespace Tolvane;

/// <summary>Turns a card over: the one page becomes narrow, then the other one wide.</summary>
public class FlipAnim : SceneComponent
{
    /// <summary>The one that is seen.</summary>
    [Authored] public Transform m_FrontPage = null!;
    [Authored] public Transform m_BackPage = null!;

    /// <param name="duration">For each of the two.</param>
    public void FlipPage(Ease easeType = Ease.Linear, float duration = 0.3f)
    {
        Tweens.Kill(m_FrontPage);
        Tweens.Kill(m_BackPage);
        (m_FrontPage.LocalScale, m_BackPage.LocalScale) = (Vector3.One, new(0, 1, 1));
        m_FrontPage.ScaleXTo(0, duration).Eased(easeType);
        m_BackPage.ScaleXTo(1, duration).Eased(easeType).Delayed(duration);
        (m_FrontPage, m_BackPage) = (m_BackPage, m_FrontPage);
    }
}
