/*
 * Switches its object on before the pop-up starts, and off only in the callback given to
 * PopUp.Hide.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>The player cannot carry more.</summary>
public class MaxHint : WorldUIBindTransform
{
    readonly PopUp m_PopUp = new(0.3f);

    public void Show()
    {
        Object.SetActive(true);
        m_PopUp.Show(Transform);
    }

    public void Hide() => m_PopUp.Hide(Transform, () => Object.SetActive(false));
}
