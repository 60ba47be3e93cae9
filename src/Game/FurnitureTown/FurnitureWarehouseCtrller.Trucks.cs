using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public partial class FurnitureWarehouseCtrller
{
    readonly Queue<VehicleCtrller> m_WaitingVehicles = [];
    /// <summary>From the moment when a truck is unloaded until the next ones have moved up.</summary>
    bool m_UnderProcess;
    int m_ArriveAudioId;

    /// <summary>How many trucks wait: the place of the next one.</summary>
    public int GetQueuePosition() => m_WaitingVehicles.Count;

    /// <summary>Another truck may come.</summary>
    public bool AllowQueue() => m_WaitingVehicles.Count < m_MaxQueuePosition;

    void OnVehicleReached(int key, params object[] args)
    {
        if (!IsMine(args, 2) || args[1] is not VehicleCtrller truck)
            return;
        m_WaitingVehicles.Enqueue(truck);
        m_ArriveAudioId = Honk(truck);
        TryProcessNextVehicle();
    }

    static int Honk(VehicleCtrller truck) => AudioMgr.S.PlaySound3D(AudioID.AUDIO_HORN, truck.Object, 10, 15);

    /// <summary>There may be room again.</summary>
    void OnWarehouseDataUpdated(int key, params object[] args)
    {
        if (IsMine(args, 1))
            TryProcessNextVehicle();
    }

    /// <summary>Unloads the first truck if there is any room; what does not fit is lost.</summary>
    void TryProcessNextVehicle()
    {
        if (m_UnderProcess || m_WarehouseCompo.IsFull(m_PropType) || !m_WaitingVehicles.TryDequeue(out var truck))
            return;
        m_UnderProcess = true;
        truck.UnloadDeliverObj(Transform.Position,
            () => m_WarehouseCompo.AddItem(new() { index = -1, propType = m_PropType, extraIndex = 0 }));
        LetVehicleGo(truck);
    }

    void LetVehicleGo(VehicleCtrller truck)
    {
        EventSystem.S.Send(EventID.OnVehicleGo);
        AudioMgr.S.Stop(m_ArriveAudioId);
        Honk(truck);
        Tweens.Call(0.6f, () =>
        {
            truck.Leave(m_TrafficSegment);
            UpdateQueuePosition();
        }).For(this);
    }

    /// <summary>Everybody moves up; then it is the next one's turn.</summary>
    void UpdateQueuePosition()
    {
        var places = m_TrafficSegment.GetWayPointPoses();
        var place = places.Count;
        foreach (var truck in m_WaitingVehicles)
            truck.Transform.MoveTo(places[Math.Max(0, --place)], 1).OnClock(TweenClock.FixedStep);
        Tweens.Call(0.8f, () =>
        {
            m_UnderProcess = false;
            TryProcessNextVehicle();
        }).For(this);
    }

    void ForgetVehicles()
    {
        Tweens.Kill(this);
        m_WaitingVehicles.Clear();
    }
}
