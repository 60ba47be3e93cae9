using Quillmar.Engine;

namespace Tolvane;

/// <summary>Something that a button folds out and in again.</summary>
public abstract class FoldingMenu : SceneComponent
{
    public enum eState
    {
        kNone,
        /// <summary>Folded in.</summary>
        kPull,
        /// <summary>Folded out.</summary>
        kPop,
    }

    public eState m_CurrentState { get; protected set; }

    public abstract void Pop();
    public abstract void Pull();

    public void OnClickSelf()
    {
        if (m_CurrentState == eState.kPop)
            Pull();
        else
            Pop();
    }

    /// <summary>At a steady speed. Answers how many seconds it takes.</summary>
    protected static float Move(Transform element, Vector3 place, float speed, out Tween tween)
    {
        Tweens.Kill(element);
        var seconds = Vector3.Distance(element.LocalPosition, place) / speed;
        tween = element.MoveLocallyTo(place, seconds);
        return seconds;
    }

    protected static void Turn(Image? arrow, float angle, float seconds)
    {
        if (arrow == null)
            return;
        Tweens.Kill(arrow.Transform);
        arrow.Transform.TurnLocallyTo(new Vector3(0, 0, angle), seconds);
    }
}
