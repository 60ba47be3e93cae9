namespace Tolvane;

/// <summary>An object that an <see cref="ObjectPool{T}"/> can keep.</summary>
public interface ICacheAble
{
    /// <summary>When it goes back to the pool: forget everything.</summary>
    void OnCacheReset();

    /// <summary>Set by the pool while the object lies in it.</summary>
    bool cacheFlag { get; set; }
}

/// <summary>An object that can bring itself back to its pool.</summary>
public interface ICacheType
{
    void Recycle2Cache();
}
