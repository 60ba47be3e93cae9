namespace Quillmar.Game;

/// <summary>Chops peeled logs into blocks.</summary>
public class FactoryBuildingCtrller_Cube : FixedFactoryBuildingCtrller;
