using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Describes something that is chopped, and its rare golden form.</summary>
public sealed class ChopDataSO : IShared
{
    public ItemTypeEnum type;
    public int recorverTime;
    public SceneObject? objChop, objGoldChop;
    public int goldenAppearRate = 10, goldenRewardRate = 5;
}
