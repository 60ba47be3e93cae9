namespace Quillmar.Game;

/// <summary>A shop of the furniture town.</summary>
public class SalesCounterCtrller : BuildingCtrller;
