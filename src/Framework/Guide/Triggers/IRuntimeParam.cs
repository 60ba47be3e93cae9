namespace Tolvane;

/// <summary>A common value of a table row that is more than a text.</summary>
public interface IRuntimeParam
{
    void SetParam(object?[] param);
}
