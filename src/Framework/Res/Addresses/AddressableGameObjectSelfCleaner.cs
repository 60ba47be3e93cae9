using Quillmar.Engine;

namespace Tolvane;

/// <summary>On an instance of an addressed template: what it was loaded for ends with it.</summary>
public sealed class AddressableGameObjectSelfCleaner : SceneComponent
{
    protected override void OnDestroyed() => AddressableResMgr.S?.ReleaseInstanceByGameObject(Object);
}
