namespace Tolvane;

public interface ISingleton
{
    /// <summary>Once, on each new instance.</summary>
    void OnSingletonInit();
}
