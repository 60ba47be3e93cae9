namespace Quillmar.Game;

/// <summary>Cuts beams into panels.</summary>
public class FactoryBuildingCtrller_Box : FixedFactoryBuildingCtrller;
