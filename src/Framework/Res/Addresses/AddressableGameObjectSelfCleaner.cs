using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Marks an instance of an addressed template as one that cleans up after itself. It holds nothing that would have to be given back.
/// </summary>
public sealed class AddressableGameObjectSelfCleaner : SceneComponent;
