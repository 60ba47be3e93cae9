namespace Quillmar.Game;

/// <summary>Cuts beams into boards.</summary>
public class FactoryBuildingCtrller_Resawing : FixedFactoryBuildingCtrller;
