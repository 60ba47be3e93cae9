namespace Tolvane;

/// <summary>
/// A line across one axis that moves on whenever something passes it. Its owner calls <see cref="Update"/> in every frame.
/// </summary>
public sealed class PositionTrigger
{
    public enum DirMode { X, Y, Z }

    public delegate Vector3 TargetPositionGetter();

    /// <summary>The line was passed. Answers how far it moves on, which must be more than 0.</summary>
    public delegate float OnTriggerActive();

    Vector3 m_TriggerPosition;
    int INDEX;
    TargetPositionGetter? m_PositionGetter;
    OnTriggerActive? m_OnTriggerActive;

    public void Init(Vector3 initTriggerPos, TargetPositionGetter positionGetter, OnTriggerActive callBack, DirMode dirMode) =>
        (m_TriggerPosition, m_PositionGetter, m_OnTriggerActive, INDEX) = (initTriggerPos, positionGetter, callBack, (int)dirMode);

    /// <summary>Calls once for each line that was passed.</summary>
    public void Update()
    {
        if (m_PositionGetter?.Invoke() is not { } place)
            return;
        while (IsPassTrigger(place))
        {
            var way = m_OnTriggerActive?.Invoke() ?? 0;
            AddTriggerOffset(way);
            // A line that stays where it is would be passed for ever.
            if (!(way > 0))
                return;
        }
    }

    public bool IsPassTrigger(Vector3 targetPosition) => targetPosition[INDEX] >= m_TriggerPosition[INDEX];

    public void AddTriggerOffset(float value) => m_TriggerPosition[INDEX] += value;
}
