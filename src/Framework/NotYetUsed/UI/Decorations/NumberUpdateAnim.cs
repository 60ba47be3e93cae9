using Quillmar.Engine;

namespace Tolvane;

/// <summary>Counts to a new number instead of showing it at once.</summary>
public class NumberUpdateAnim : SceneComponent
{
    /// <summary>None: the one on the same object.</summary>
    [Authored] public Label? m_ShowNumberLabel;

    /// <summary>Stands before the number.</summary>
    [Authored] public string m_Unit = "";

    BigInteger m_Number = 0, m_StartNumber = 0, m_StepValue = 0, m_TargetNumber = 0;
    bool m_IsChange;
    float m_Duration, m_Passtime;

    public void InitLabel(BigInteger number, string unit)
    {
        (m_Unit, m_IsChange) = (unit, false);
        Show(number);
    }

    /// <summary>While it is counting already, it goes on at its pace and ends with the new number.</summary>
    public void SetTargetValue(BigInteger num, float dur)
    {
        m_TargetNumber = num;
        if (m_IsChange || num == m_Number)
            return;
        (m_IsChange, m_Duration, m_Passtime) = (true, dur, 0);
        (m_StartNumber, m_StepValue) = (m_Number, num - m_Number);
    }

    protected override void OnFrame()
    {
        if (!m_IsChange)
            return;
        m_Passtime += Clock.FrameDelta;
        m_IsChange = m_Passtime < m_Duration;
        Show(m_IsChange ? m_StartNumber + m_StepValue * (int)(m_Passtime / m_Duration * 10_000) / 10_000 : m_TargetNumber);
    }

    void Show(BigInteger number)
    {
        m_Number = number;
        m_ShowNumberLabel ??= Object.Get<Label>();
        m_ShowNumberLabel?.Text = $"{m_Unit}{number}";
    }
}
