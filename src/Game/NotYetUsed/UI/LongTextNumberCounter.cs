using System;
using System.Collections;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A text that counts from the old amount to the new one.</summary>
public class LongTextNumberCounter : SceneComponent
{
    /// <summary>None: that on its own object.</summary>
    [Authored] public Label? m_Text;
    [Authored] public int m_CountFPS = 30;

    /// <summary>For every count, in seconds.</summary>
    [Authored] public float m_TickDuration = 1;

    /// <summary>To which it counts, or has counted.</summary>
    public long m_Value;
    Routine? m_Counting;

    public long value
    {
        get => m_Value;
        set
        {
            UpdateText(value);
            m_Value = value;
        }
    }

    protected override void OnCreated() => m_Text ??= Object.Get<Label>();

    /// <summary>Without counting.</summary>
    public void InitValue(long val) => m_Value = val;

    /// <summary>Counts to an amount that is only shown.</summary>
    public void UpdateText(long newValue)
    {
        m_Counting?.Stop();
        m_Counting = StartRoutine(Count(m_Value, newValue));
    }

    IEnumerator Count(long from, long to)
    {
        // Small differences go one by one.
        var step = (long)((to - from) / ((double)m_TickDuration * m_CountFPS));
        if (step == 0)
            step = Math.Sign(to - from);
        for (var shown = from; shown != to;)
        {
            shown = step > 0 ? Math.Min(shown + step, to) : Math.Max(shown + step, to);
            m_Text!.Text = LongToShortHelper.Long2ShortStr(shown);
            yield return Wait.Seconds(1f / m_CountFPS);
        }
    }
}
