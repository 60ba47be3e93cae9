/*
 * Holds back the real close until a fade has ended. OnUIInit hooks the end callbacks and starts
 * the enter animation. CloseSelfPanel marks the panel as leaving and plays the exit animation, or
 * the enter one backwards, whose end reaches the base close through OnPanelHideComplete. Stay
 * calls off a leave under way.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A panel that plays an animation when it opens and another one, or the same backwards, before it closes.</summary>
public abstract class AbstractAnimationPanel : AbstractPanel
{
    [Authored] public FadeAnimation? m_EnterAnim;
    [Authored] public FadeAnimation? m_ExitAnim;

    public override bool isLeaving => hasOpen && this.RectTransform.IsLeaving;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_EnterAnim ??= Object.Get<FadeAnimation>();
        if (m_EnterAnim != null)
        {
            m_EnterAnim.ToStart();
            m_EnterAnim.OnForwardEnd = OnPanelShowComplete;
            // Without an exit animation the enter one also plays the way out, so its backward end
            // has to finish the close.
            if (m_ExitAnim == null)
                m_EnterAnim.OnBackwardEnd = OnPanelHideComplete;
            m_EnterAnim.PlayForward();
        }
        m_ExitAnim?.OnForwardEnd = OnPanelHideComplete;
    }

    /// <summary>Wanted again on its way out, or after it was kept.</summary>
    internal override void Stay()
    {
        if (!this.RectTransform.IsLeaving)
            return;
        this.RectTransform.IsLeaving = false;
        m_ExitAnim?.ToStart();
        // If there is no exit animation, this replaces the backward run, because each play first
        // kills the tween before it.
        m_EnterAnim?.PlayForward();
    }

    public override void CloseSelfPanel()
    {
        if (isLeaving)
            return;
        this.RectTransform.IsLeaving = true;
        if (m_ExitAnim != null)
            m_ExitAnim.PlayForward();
        else if (m_EnterAnim != null)
            m_EnterAnim.PlayBackward();
        else
            base.CloseSelfPanel();
    }

    protected virtual void OnPanelShowComplete() => Log.i(uiName + " end in");

    /// <summary>
    /// An override has to call this, or the panel stays open after its fade.
    /// </summary>
    protected virtual void OnPanelHideComplete()
    {
        Log.i(uiName + " end out");
        base.CloseSelfPanel();
    }

    protected internal override void BeforDestroy()
    {
        base.BeforDestroy();
        foreach (var animation in new[] { m_EnterAnim, m_ExitAnim })
            if (animation != null)
                (animation.OnForwardEnd, animation.OnBackwardEnd) = (null, null);
    }
}
