using Quillmar.Engine;

namespace Tolvane;

/// <summary>A movement that is set up in a template.</summary>
public class TweenBehaviour : SceneComponent
{
    [Authored] public bool m_AutoPlayOnStart;
    [Authored] public bool m_IsLoop;

    protected override void OnStarted()
    {
        if (m_AutoPlayOnStart)
            StartAnim(0);
    }

    public virtual void StartAnim(float delayTime) { }
    public virtual void StopAnim() { }
}
