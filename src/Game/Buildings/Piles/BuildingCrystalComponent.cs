using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A heap of crystals.</summary>
public class BuildingCrystalComponent(int buildingId, Transform transMoney, Transform transMachineOut) : BuildingPileComponent(buildingId, transMoney, transMachineOut);
