using System;

namespace Tolvane;

/// <summary>
/// Something that was loaded by name and is shared by all who hold it. Ask for it through a <see cref="ResLoader"/>.
/// Listeners are called once, with the success and the record.
/// </summary>
public interface IRes : IRefCounter, ICacheType
{
    string name { get; }
    eResState resState { get; set; }
    object? asset { get; set; }

    /// <summary>What is no asset, such as a text.</summary>
    object? rawAsset { get; }

    /// <summary>From 0 to 1.</summary>
    float progress { get; }

    /// <summary>Called at once if it is ready.</summary>
    void RegisteResListener(Action<bool, IRes>? listener);
    void UnRegisteResListener(Action<bool, IRes>? listener);

    /// <summary>Those of loaders come after those of users.</summary>
    void LoaderRegisteListener(Action<bool, IRes>? listener);
    void LoaderUnRegisteListener(Action<bool, IRes>? listener);

    /// <summary>Whether loaders are to let go of it. With false, what was read from a bundle stays when the bundle goes.</summary>
    bool UnloadImage(bool unloadAll);

    bool LoadSync();
    void LoadAsync();

    /// <summary>Names of what must be there before.</summary>
    string[]? GetDependResList();
    bool IsDependResLoadFinish();

    /// <summary>False while it loads.</summary>
    bool ReleaseRes();

    void AcceptLoaderStrategySync(IResLoader loader, IResLoaderStrategy strategy);
    void AcceptLoaderStrategyAsync(IResLoader loader, IResLoaderStrategy strategy);
}
