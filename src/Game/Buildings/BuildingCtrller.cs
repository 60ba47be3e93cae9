using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A building of the world.</summary>
public class BuildingCtrller : SceneComponent;
