namespace Tolvane;

/// <summary>A resource that is an asset of the game. Who still uses the asset keeps it when the record lets go.</summary>
public abstract class BaseRes : AbstractRes
{
    protected override void OnReleaseRes() => asset = null;
}
