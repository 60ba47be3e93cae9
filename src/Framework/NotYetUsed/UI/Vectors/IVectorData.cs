/*
 * Describes a vector by its dimension, raw numbers and writable score.
 */
namespace Tolvane;

public interface IVectorData
{
    int vectorDimension { get; }
    float[] vectorRawData { get; }
    float vectorScore { get; set; }
}
