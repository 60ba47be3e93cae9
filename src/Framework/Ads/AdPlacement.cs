namespace Tolvane;

/// <summary>A spot in the game where an ad may be shown.</summary>
public class AdPlacement
{
    /// <summary>Enough time has passed since the last one.</summary>
    public virtual bool IsTimeShowAble() => true;
}
