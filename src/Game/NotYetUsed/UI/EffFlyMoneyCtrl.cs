using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Icons of money that burst apart, fly to a target and fade there. Take it from the <see cref="Clones"/>; it goes back by itself.
/// </summary>
public sealed class EffFlyMoneyCtrl : SceneComponent
{
    const float m_Duration = 0.8f, BurstSeconds = 0.1f, FadeSeconds = 0.2f, BurstRadius = 85;

    /// <summary>Each has an image below it.</summary>
    [Authored] public Transform[] m_ArrTrs = [];
    [Authored] public Vector4 m_ClearCol = new(1, 1, 1, 0);

    /// <summary>Those still on their way.</summary>
    int m_MoveSum;
    Vector3 m_TargetPos;
    bool m_IsPlayEff;
    string m_EffType = "";
    Action<string>? m_Callback;

    /// <param name="callback">Gets the type when the first icon has arrived and faded.</param>
    public void Init(Vector3 startPos, Vector3 targetPos, string type, Action<string>? callback)
    {
        m_IsPlayEff = false;
        Transform.Position = startPos;
        m_TargetPos = targetPos;
        m_EffType = type;
        m_Callback = callback;
        ExplodeShow(BurstSeconds);
        this.CallWithDelay(Play, BurstSeconds);
    }

    static Image ImageOf(Transform icon) => icon.Object.GetBelow<Image>(includeInactive: true)!;

    public void ExplodeShow(float interval)
    {
        foreach (var icon in m_ArrTrs)
        {
            Tweens.Kill(icon);
            Tweens.Kill(ImageOf(icon));
            ImageOf(icon).Color = Vector4.One;
            icon.LocalPosition = GetRandomPosInCircle() * BurstRadius;
            icon.LocalScale = default;
            icon.LocalAngles = default;
            icon.Object.SetActive(true);
            icon.ScaleTo(1, interval).Eased(Ease.OutBack);
        }
    }

    /// <summary>Within a distance of 1, and more often near the middle.</summary>
    public static Vector3 GetRandomPosInCircle()
    {
        var radius = RandomHelper.Range(0f, 1);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(RandomHelper.Range(0, 360)));
        return new(radius * cos, radius * sin, 0);
    }

    public void Play()
    {
        m_MoveSum = m_ArrTrs.Length;
        for (var i = 0; i < m_ArrTrs.Length; i++)
        {
            var (icon, delay) = (m_ArrTrs[i], 0.01f * i * (i + 1) / 2);
            Tweens.Kill(icon, complete: true);
            icon.MoveTo(m_TargetPos, m_Duration).Eased(Ease.InSine).Delayed(delay);
            icon.ScaleTo(3, FadeSeconds).Delayed(delay + m_Duration);
            ImageOf(icon).ColorTo(m_ClearCol, FadeSeconds).Delayed(delay + m_Duration).OnComplete(OnFaded);
        }
    }

    void OnFaded()
    {
        if (!m_IsPlayEff)
        {
            m_IsPlayEff = true;
            m_Callback?.Invoke(m_EffType);
        }
        Recycle();
    }

    public void Recycle()
    {
        if (--m_MoveSum == 0)
            Clones.GiveBack(Object);
    }
}
