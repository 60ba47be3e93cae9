using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Lets something spring up out of nothing, and later shrink away again. Twice in a row does nothing more.</summary>
sealed class PopUp(float seconds, float delay = 0)
{
    bool m_Showed;

    public void Show(Transform thing, Action? there = null)
    {
        if (m_Showed)
            return;
        m_Showed = true;
        thing.SpringUp(seconds, delay).OnComplete(() => there?.Invoke());
    }

    /// <param name="gone">Not called if it did not show.</param>
    public void Hide(Transform thing, Action? gone = null)
    {
        if (!m_Showed)
            return;
        m_Showed = false;
        Tweens.Kill(thing);
        thing.ScaleTo(0, seconds).OnComplete(() => gone?.Invoke());
    }
}
