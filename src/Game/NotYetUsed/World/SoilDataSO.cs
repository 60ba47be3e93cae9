using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Describes a crop, from the sprout to the harvest.</summary>
public sealed class SoilDataSO : IShared
{
    public ItemTypeEnum type;
    public int price;
    public SceneObject? obj2Immaturate, obj2Grown;
    public bool randomGrow = true;
    public SceneObject? obj2Harvest;
    public int harvestCount = 3;
    public string colorParticleName = "";
    public int growTime = 10;
}
