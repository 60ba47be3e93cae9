using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Where workers line up to be loaded.</summary>
public class BuildingItemExitComponent(int buildingId, ItemTypeEnum propType, Transform trsBase, Vector3 posOffset, Vector3 lineUpDir)
    : BuildingExitsComponent(buildingId, propType, [new(trsBase, posOffset, lineUpDir, Reach)]);
