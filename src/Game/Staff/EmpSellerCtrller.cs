namespace Quillmar.Game;

/// <summary>Brings goods to a place that sells them: a loading dock or a counter.</summary>
public class EmpSellerCtrller : EmpCarrierCtrller
{
    protected override int? PackUpgrade => TDVehicleConfTable.GetData(workplaceId)?.workerPackUpId;
    protected override bool KeepsLoad => true;
}

/// <summary>The same in the furniture town.</summary>
public class EmpFurnitureSellerCtrller : EmpSellerCtrller;
