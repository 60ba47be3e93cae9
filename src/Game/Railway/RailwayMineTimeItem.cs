namespace Quillmar.Game;

/// <summary>Counts down to the next level of a mine.</summary>
public sealed class RailwayMineTimeItem(int id, double leftTime)
{
    public int id { get; } = id;
    /// <summary>In seconds.</summary>
    public double leftTime { get; private set; } = leftTime;

    public void UpdateLeftTime(double t) => leftTime = t;
    public void TickTime(double v) => leftTime -= v;
}
