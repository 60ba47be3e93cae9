using Quillmar.Engine;

namespace Tolvane;

/// <summary>Tells a pooled scene object that it was given back.</summary>
public class PoolObjectComponent : SceneComponent
{
    public virtual void OnReset2Cache() { }
}
