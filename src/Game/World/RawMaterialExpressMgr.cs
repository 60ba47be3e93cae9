using Tolvane;

namespace Quillmar.Game;

/// <summary>Sends timber trucks to the furniture town.</summary>
public sealed partial class RawMaterialExpressMgr : TMonoSingleton<RawMaterialExpressMgr>
{
    public void SetDestination(FurnitureWarehouseCtrller warehouse) { }
    public void Close() { }
}
