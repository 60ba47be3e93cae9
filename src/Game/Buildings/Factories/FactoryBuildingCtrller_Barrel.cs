namespace Quillmar.Game;

/// <summary>Planes boards as if they were staves.</summary>
public class FactoryBuildingCtrller_Barrel : FixedFactoryBuildingCtrller;
