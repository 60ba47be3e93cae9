namespace Tolvane;

/// <summary>A kind of ad that the game can show, served by one or more networks.</summary>
public class AdInterface
{
    public virtual bool isAdReady => false;
    public virtual string GetAdNotReadyReason() => "";
}
