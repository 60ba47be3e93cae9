using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Brings an element in and takes it away again; siblings can follow one another.</summary>
public class ElementUIAnimCustomStart : SceneComponent
{
    /// <summary>How far beyond the edge of the window a hidden element waits.</summary>
    const float Margin = 50;

    [Authored] public ShowAnimType m_ShowAnimType;

    /// <summary>From one sibling to the next when they come; all together wait as long before they go.</summary>
    [Authored] public float m_BlingIndexTime;

    /// <summary>Its place among its siblings counts instead of the own one.</summary>
    [Authored] public Transform? m_BlingParent;
    [Authored] public float delay;

    /// <summary>Counts as the place among the siblings unless it is negative.</summary>
    [Authored] public int customSibling = -1;

    /// <summary>The element stays where it is when it is to be shown, and nobody is told.</summary>
    [Authored] public bool closeAnim;
    [Authored] public bool hideAtStart;

    CanvasGroup? m_CanvasGroup;
    Vector2 m_StartPos;
    Vector3 m_StartScale;
    string? m_TweenId;

    public RectTransform rectTransform => this.RectTransform;
    public string tweenId => m_TweenId ??= GetTweenId();

    public string GetTweenId() => $"{Object.Id}{m_ShowAnimType}";

    protected override void OnCreated() =>
        (m_StartPos, m_StartScale, m_CanvasGroup) = (rectTransform.AnchoredPosition, rectTransform.LocalScale, Object.Get<CanvasGroup>());

    protected override void OnStarted()
    {
        if (hideAtStart)
            HideAnim(0);
    }

    public void ShowAnim(float duration, Action? onComplete = null)
    {
        if (closeAnim)
            return;
        ResetState();
        var sibling = customSibling >= 0 ? customSibling : (m_BlingParent ?? Transform).SiblingIndex;
        Play(m_StartPos, m_StartScale, 1, duration, m_BlingIndexTime * sibling + delay, onComplete);
    }

    public void HideAnim(float duration, Action? onComplete = null)
    {
        Tweens.KillNamed(tweenId);
        if (m_ShowAnimType == ShowAnimType.Fade)
            PrepareFade(1);
        Play(HiddenPosition, HiddenScale, 0, duration, m_BlingIndexTime, onComplete);
    }

    /// <summary>Hides it at once.</summary>
    public void ResetState()
    {
        Tweens.KillNamed(tweenId);
        if (m_ShowAnimType <= ShowAnimType.Right)
            rectTransform.AnchoredPosition = HiddenPosition;
        else if (m_ShowAnimType == ShowAnimType.Fade)
            PrepareFade(0);
        else
            rectTransform.LocalScale = HiddenScale;
    }

    Vector2 HiddenPosition
    {
        get
        {
            var place = rectTransform.AnchoredPosition;
            var way = Interface.Size / 2 + rectTransform.Size * rectTransform.Pivot + new Vector2(Margin);
            return m_ShowAnimType switch
            {
                ShowAnimType.Top => place with { Y = way.Y },
                ShowAnimType.Bottom => place with { Y = -way.Y },
                ShowAnimType.Left => place with { X = -way.X },
                _ => place with { X = way.X },
            };
        }
    }

    Vector3 HiddenScale =>
        m_ShowAnimType switch { ShowAnimType.ScaleY => new(1, 0, 1), ShowAnimType.ScaleX => new(0, 1, 1), _ => Vector3.Zero };

    void PrepareFade(float alpha)
    {
        m_CanvasGroup ??= Object.GetOrAdd<CanvasGroup>();
        Tweens.Kill(m_CanvasGroup);
        m_CanvasGroup.Alpha = alpha;
    }

    void Play(Vector2 place, Vector3 scale, float alpha, float duration, float wait, Action? onComplete)
    {
        var tween = m_ShowAnimType switch
        {
            <= ShowAnimType.Right => rectTransform.SlideTo(place, duration).Eased(Ease.OutCubic),
            ShowAnimType.Fade => m_CanvasGroup!.FadeTo(alpha, duration).Eased(Ease.OutCubic),
            _ => rectTransform.ScaleTo(scale, duration).Eased(Ease.OutBack),
        };
        tween.Delayed(wait).Named(tweenId);
        if (onComplete != null)
            tween.OnComplete(onComplete);
    }
}
