using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Where a card from a chest flies to.</summary>
public class ShopMgrRewardPos : SceneComponent;
