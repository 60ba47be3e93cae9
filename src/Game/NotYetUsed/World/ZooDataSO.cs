using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Describes an animal and what it gives.</summary>
public sealed class ZooDataSO : IShared
{
    public ItemTypeEnum type;
    public int amount, growTime = 10;
    public SceneObject? prefab;
}
