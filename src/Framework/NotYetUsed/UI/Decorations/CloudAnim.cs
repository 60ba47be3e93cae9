using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Drifts across an area in gentle waves, and comes again at another height.</summary>
public class CloudAnim : SceneComponent
{
    const float Slowest = 30, LowestWave = 15, WaveLength = 0.03f;

    /// <summary>Where it drifts, in the coordinates of its parent.</summary>
    [Authored] public Rect m_Rect;
    [Authored] public float m_SpeedX = 10;

    /// <summary>How high the waves are; each way has its own.</summary>
    [Authored] public float m_R = 5;

    float m_BaseY, m_CurrentSpeed;
    Vector3 m_OriPosition;

    protected override void OnCreated()
    {
        m_OriPosition = Transform.LocalPosition;
        ChooseWay();
    }

    void ChooseWay()
    {
        var goesLeft = RandomHelper.Range(0, 10) > 5;
        m_CurrentSpeed = MathF.Truncate(RandomHelper.Range(Slowest, m_SpeedX)) * (goesLeft ? -1 : 1);
        m_BaseY = m_OriPosition.Y + RandomHelper.Range(10, 100);
        m_R = RandomHelper.Range(LowestWave, m_Rect.Height);
    }

    protected override void OnFrame()
    {
        var place = Transform.LocalPosition;
        var x = place.X + m_CurrentSpeed * Clock.FrameDelta;
        Transform.LocalPosition = place with { X = x, Y = m_BaseY + m_R * MathF.Sin(x * WaveLength) };
        if (x >= m_Rect.Left && x <= m_Rect.Right)
            return;
        ChooseWay();
        Transform.LocalPosition = new(m_CurrentSpeed > 0 ? m_Rect.Left : m_Rect.Right, m_BaseY, 0);
    }
}
