using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A heap of coins.</summary>
public class BuildingMoneyComponent(int buildingId, Transform transMoney, Transform transMachineOut) : BuildingPileComponent(buildingId, transMoney, transMachineOut);
