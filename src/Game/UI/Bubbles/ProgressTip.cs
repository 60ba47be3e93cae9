using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A ring that fills in real time.</summary>
public class ProgressTip : WorldUIBindTransform
{
    [Authored] public Image m_ImgFill = null!;

    /// <param name="duration">0 or less hides the ring.</param>
    /// <param name="callback">The ring is full. Not called if it is hidden.</param>
    public void SetShowState(bool state, float duration = -1, float initAmount = 0, Action? callback = null)
    {
        Tweens.Kill(Transform);
        Tweens.Kill(m_ImgFill);
        if (!state || duration <= 0)
        {
            Transform.LocalScale = default;
            return;
        }
        Transform.ScaleTo(1, 0.2f);
        m_ImgFill.FillAmount = initAmount;
        m_ImgFill.FillTo(1, duration).OnClock(TweenClock.Real).OnComplete(() => callback?.Invoke());
    }
}
