using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Sends timber trucks to the furniture town, as many and as large as the supply agreement says.</summary>
public sealed partial class RawMaterialExpressMgr : TMonoSingleton<RawMaterialExpressMgr>
{
    readonly EventRegisterHelper events = new();
    float m_DeliverInterval = 5;
    Interval m_DeliverTimer;
    /// <summary>Pieces on a truck.</summary>
    int m_DeliverCappacity = 3;
    bool m_Enable;
    FurnitureWarehouseCtrller? destination;
    VehicleCtrller? last;

    /// <summary>From now on trucks go there. The first one leaves at once.</summary>
    public void SetDestination(FurnitureWarehouseCtrller warehouse)
    {
        (destination, last, m_Enable) = (warehouse, null, true);
        events.UnRegisterAll();
        events.eventSystem = EventSystem.S;
        events.Register(EventID.OnFurnitureSupplyLevelUp, OnFurnitureSupplyLevelUp);
        events.Register(EventID.OnUnlockAgreement, OnFurnitureSupplyLevelUp);
        OnFurnitureSupplyLevelUp(0);
    }

    void OnFurnitureSupplyLevelUp(int key, params object[] args)
    {
        if (TDFurnitureSupplyTable.GetData(WorldInfoMgr.data.mapData.GetAgreementLevel()) is not { } supply)
            return;
        (m_DeliverCappacity, m_DeliverInterval) = (supply.carCapacity, supply.carFreequency);
        m_DeliverTimer.End(m_DeliverInterval);
    }

    public void Close()
    {
        m_Enable = false;
        events.UnRegisterAll();
    }

    /// <summary>If the last truck had to wait for room, it leaves as soon as there is some.</summary>
    protected override void OnFrame()
    {
        if (!m_Enable)
            return;
        m_DeliverTimer.Pass(Clock.Delta);
        if (destination.Exists() && destination.AllowQueue() && m_DeliverTimer.IsOver(m_DeliverInterval))
            DeliverRawMaterial();
    }

    void DeliverRawMaterial()
    {
        // One that has not arrived yet needs its place, too.
        var queue = destination!.GetQueuePosition() + (last is { isComing: true } ? 1 : 0);
        last = VehicleMgr.S.GetVehicle(destination.buildingId, destination.trafficSegment, queue);
        last?.ShipDeliverObj(m_DeliverCappacity, destination.propType);
    }
}
