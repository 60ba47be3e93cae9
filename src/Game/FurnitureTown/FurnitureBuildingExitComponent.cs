using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Three exits, so that three workers can be loaded at once. Everybody goes to the nearest.</summary>
public class FurnitureBuildingExitComponent(int buildingId, ItemTypeEnum propType,
    List<Transform> exits, Vector3 posOffset, List<Vector3> lineUpDirs)
    : BuildingExitsComponent(buildingId, propType,
        [.. exits.Zip(lineUpDirs, (exit, line) => new WorkerQueue(exit, posOffset, line, Reach)).Take(3)]);
