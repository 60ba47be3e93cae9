using Tolvane;

namespace Quillmar.Game;

/// <summary>Fills the furniture town with customers and passers-by.</summary>
public sealed partial class CustomerMgr : TMonoSingleton<CustomerMgr>
{
    public void Init() { }

    public void Tick(float deltaTime) { }

    public void RegisterSalesCounter(SalesCounterCtrller counter) { }

    /// <summary>None if there is no shop yet.</summary>
    public SalesCounterCtrller? GetRandomSaleBuilding() => null;

    public void RecycleCustomer(CustomerCtrller customer) { }

    /// <summary>The furniture town ends.</summary>
    public void CleanCache() { }
}
