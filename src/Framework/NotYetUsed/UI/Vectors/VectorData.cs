namespace Tolvane;

/// <summary>A row of numbers, and how far it was from what was looked for last.</summary>
public class VectorData : IVectorData
{
    readonly int m_VectorDimension;
    float m_VectorScore;

    public VectorData(int dimension = 2)
    {
        m_VectorDimension = dimension;
        vectorRawData = new float[vectorDimension];
    }

    public virtual int vectorDimension => m_VectorDimension;
    public virtual float[] vectorRawData { get; set; }

    public virtual float vectorScore
    {
        get => m_VectorScore;
        set => m_VectorScore = AdjustValue(value);
    }

    public float this[int index]
    {
        get => vectorRawData[index];
        set => vectorRawData[index] = value;
    }

    /// <summary>Some may count as nearer or farther than they are.</summary>
    protected virtual float AdjustValue(float value) => value;
}
