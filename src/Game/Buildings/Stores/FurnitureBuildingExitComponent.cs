using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Three exits beside each other, each with its own queue of workers who wait to be loaded.</summary>
public class FurnitureBuildingExitComponent(int buildingId, ItemTypeEnum propType, List<Transform> exits, Vector3 posOffset, List<Vector3> lineUpDirs) : EntityComponent
{
    public override void DoTick(float deltaTime) { }
}
