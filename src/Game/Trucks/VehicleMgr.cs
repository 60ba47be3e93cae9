using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Sends trucks along the lanes to those who ask for them. Buildings are named by their ids.</summary>
public sealed partial class VehicleMgr : TSingleton<VehicleMgr>
{
    SceneObject? m_ObjCarPrefab;
    /// <summary>All that have driven in this world.</summary>
    readonly List<VehicleCtrller> m_LstVehicles = [];

    static VehicleHouseData Houses => WorldInfoMgr.data.mapData.GetCurMapVehicleData();

    public void Init()
    {
        m_ObjCarPrefab ??= FarmMgr.S.GetNameRes("Pre_Car_Truck1");
        foreach (var house in Houses.lstData)
            house.UpdateTimeleft(0);
    }

    /// <summary>A truck for a loading dock. It tells of its arrival by the event OnVehicleReached.</summary>
    public void RequestVehicle(int index, Segment seg)
    {
        RecordSegment(index, seg);
        LoadVehicle(index);
    }

    static void RecordSegment(int index, Segment seg)
    {
        if (Houses.GetData(index) is { } house)
            house.RegisterSegment(seg);
        else
            Houses.AddData(index, seg, 0);
    }

    public void LoadVehicle(int index)
    {
        if (LaneOf(index) is { } lane)
            Send(index, lane.GetWayPointPoses(), 1.1f);
    }

    /// <summary>A truck that stops behind those that wait already.</summary>
    public VehicleCtrller? GetVehicle(int index, Segment seg, int queuePosition)
    {
        RecordSegment(index, seg);
        return GetVehicle(index, queuePosition);
    }

    public VehicleCtrller? GetVehicle(int index, int queuePosition) =>
        LaneOf(index) is { } lane ? Send(index, lane.GetWayPointPoses(queuePosition), 0.4f) : null;

    static Segment? LaneOf(int index) => Houses.GetData(index)?.GetHouseSegment() is { } lane && lane.Exists() ? lane : null;

    VehicleCtrller? Send(int index, IReadOnlyList<Vector3> way, float secondsForPoint)
    {
        if (m_ObjCarPrefab == null || Clones.Take(m_ObjCarPrefab).Get<VehicleCtrller>() is not { } truck)
            return null;
        if (!m_LstVehicles.Contains(truck))
        {
            m_LstVehicles.Add(truck);
            truck.Register(false);
        }
        truck.Object.Name = $"Vehicle{index}";
        truck.Arrive(way, way.Count * secondsForPoint, () => EventSystem.S.Send(EventID.OnVehicleReached, index, truck));
        return truck;
    }

    /// <summary>The world ends.</summary>
    public void CleanVehicles() => m_LstVehicles.Clear();
}
