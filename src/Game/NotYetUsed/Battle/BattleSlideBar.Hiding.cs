/*
 * Hides a shown bar by zero scale, after killing the tweens on its transform.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

public partial class BattleSlideBar
{
    /// <summary>Until it is shown again.</summary>
    public void Hide()
    {
        if (!m_Showed)
            return;
        m_Showed = false;
        Tweens.Kill(Transform);
        Transform.LocalScale = default;
    }
}
