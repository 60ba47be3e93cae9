/*
 * Loads the truck that waits at the dock and sends it off once it is full. OnVehicleReached makes
 * a truck the current one and resets the room on it; the player through StayTriggerIn and the
 * sellers through TickOnActive then ask HasRoom before they hand a piece to LoadItem. LetVehicleGo
 * orders the next truck at once, and m_CurrentVehicle is null until that one arrives.
 * ForgetVehicle winds all this up when the dock is destroyed.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public partial class VehicleHouseCtrller
{
    /// <summary>The player loads a piece in every second fixed step.</summary>
    const float LoadingPause = 0.02f;

    /// <summary>Each seller has his own on the mat; its middle is the player's.</summary>
    static readonly Vector3[] sellerPlaces =
        [new(0.7f, 0, 1.1f), new(0.7f, 0, -1.1f), new(-0.8f, 0, 1.1f), new(-0.8f, 0, -1.1f), new(-1.2f, 0, 0)];

    /// <summary>Sellers who stand at the truck with goods.</summary>
    readonly List<RoleWorkerCtrller> m_LstCarryInWorkers = [];
    readonly List<Transform> flying = [];
    int m_CurrentRequestCount;
    VehicleCtrller? m_CurrentVehicle;
    float m_Timer;
    int m_ArriveAudioId = -1, m_GoAudioId = -1;

    /// <summary>The one that waits; none while the next is on its way.</summary>
    public VehicleCtrller? curVehicle => m_CurrentVehicle;

    void OnVehicleReached(int key, params object[] args)
    {
        if (!IsMine(args, 2) || args[1] is not VehicleCtrller truck)
            return;
        LetVehicleGo();
        (m_CurrentRequestCount, m_CurrentVehicle) = (m_MaxRequestCount, truck);
        m_ArriveAudioId = AudioMgr.S.PlaySound3D(AudioID.AUDIO_HORN, truck.Object, 10, 15);
    }

    void LetVehicleGo()
    {
        const float Farewell = 0.5f;
        if (m_CurrentVehicle is not { } truck)
            return;
        // Cleared before the event goes out, so that a second call finds no truck and returns. The
        // delayed farewell keeps its own reference to the truck.
        m_CurrentVehicle = null;
        EventSystem.S.Send(EventID.OnVehicleGo);
        AudioMgr.S.Stop(m_ArriveAudioId);
        m_GoAudioId = AudioMgr.S.PlaySound3D(AudioID.AUDIO_HORN, Object, 10, 15);
        // Until then the last pieces have landed.
        Tweens.Call(Farewell, () => truck.Leave(m_TrafficSegment), TweenClock.Real).For(this);
        VehicleMgr.S.RequestVehicle(m_BuildingId, m_TrafficSegment);
    }

    /// <summary>A truck waits and takes more. One that is full leaves now.</summary>
    bool HasRoom()
    {
        // With a limit of 3 the count runs 3, 2, 1, 0, and the truck stays after the third piece
        // until someone asks for room again.
        if (m_CurrentVehicle != null && m_CurrentRequestCount <= 0)
            LetVehicleGo();
        return m_CurrentVehicle != null;
    }

    void StayTriggerIn()
    {
        // The timer stands still while no truck waits. With a step of 0.02 it goes from 0.02 to 0,
        // which still waits, and then below 0, which loads.
        if (m_CurrentVehicle == null || (m_Timer -= Clock.Step) >= 0)
            return;
        m_Timer = LoadingPause;
        if (!HasRoom())
            return;
        foreach (var type in m_LstTargetTypes)
            if (PackMgr.S.PopPlayerItem(type) is { } item)
            {
                LoadItem(item, FarmMgr.S.player!);
                return;
            }
    }

    void OnEmpCarryIn(int key, params object[] args)
    {
        // Worker 7 gets place 7 % 5 = 2, and ids that are five apart share one. He joins the list
        // only when the callback runs.
        if (args.Length >= 2 && args.Int(1) == m_BuildingId && IsSeller(args[0], out var seller))
            seller.TakePlace(m_TriggerIn.Transform.Position + sellerPlaces[Math.Abs(seller.workerId) % sellerPlaces.Length],
                Vector3.UnitX, () => m_LstCarryInWorkers.Add(seller));
    }

    bool IsSeller(object person, [NotNullWhen(true)] out RoleWorkerCtrller? seller)
    {
        seller = person as RoleWorkerCtrller;
        return seller != null && staff?.workers.Contains(seller) == true;
    }

    public override void TickOnActive(float deltaTime)
    {
        base.TickOnActive(deltaTime);
        for (var i = 0; i < m_LstCarryInWorkers.Count; i++)
        {
            var seller = m_LstCarryInWorkers[i];
            // Checked before HasRoom, so that a seller with nothing left doesn't send off a full
            // truck.
            if (PackMgr.S.GetRolePackItemCurrent(seller.workerId, m_FocusType) == 0)
            {
                // The next seller moves into the freed index, so i steps back to meet him.
                m_LstCarryInWorkers.RemoveAt(i--);
                EventSystem.S.Send(EventID.OnRolePackEmpty, seller.workerId);
            }
            else if (HasRoom() && PackMgr.S.PopPackItem(seller.workerId, m_FocusType) is { } item)
                LoadItem(item, seller);
        }
    }

    /// <summary>It is paid for when it lands on the truck, even if the truck is sent off meanwhile.</summary>
    void LoadItem(UnstackableItemData item, RoleWorkerCtrller giver)
    {
        // Needs a waiting truck, so HasRoom must have said yes. Room is taken at take-off, and so
        // pieces still in the air can't overfill the truck.
        m_CurrentRequestCount--;
        // The truck is held in a local because m_CurrentVehicle may be null or another one when
        // the piece lands.
        var (truck, piece) = (m_CurrentVehicle!, ItemPile.TakeModel(Transform, item.propType, item.extraIndex));
        (piece.Position, piece.Rotation) = giver.backpack?.top ?? (giver.Transform.Position + Vector3.UnitY, giver.Transform.Rotation);
        piece.StopGliding();
        flying.Add(piece);
        piece.TurnLocallyTo(new Vector3(0, -90, 0), 0.2f);
        piece.JumpTo(truck.Transform.Position + Vector3.UnitY, 1.5f, 0.2f).OnComplete(() =>
        {
            flying.Remove(piece);
            truck.AddDeliverObj(piece.Object, item.propType);
            piece.PunchScale(new(0.1f, -0.2f, 0.1f), 0.2f);
            Pay(item);
        });
    }

    void Pay(UnstackableItemData item)
    {
        // Without a configuration no coins are added, but the goods are still counted below.
        if (m_Conf != null)
            m_MoneyCompo.AddMoneyIncom(FarmMgr.GetGoodsPrice(Maps.curMapIndex, item.propType, item.extraIndex, m_Conf.incomeUpId));
        HometownInfoMgr.data.resData.AddItem(1, (int)item.propType);
    }

    /// <summary>The world ends. What is in the air is paid for still.</summary>
    void ForgetVehicle()
    {
        // Loops over a copy, because a landing removes its piece from the list. It comes before
        // GiveBack, so that these pieces are on the truck when its load is cleared.
        foreach (var piece in flying.ToArray())
            Tweens.Kill(piece, complete: true);
        Tweens.Kill(this);
        m_CurrentVehicle?.GiveBack();
        m_CurrentVehicle = null;
        m_LstCarryInWorkers.Clear();
        foreach (var horn in (int[])[m_ArriveAudioId, m_GoAudioId])
            AudioMgr.S.Stop(horn);
    }
}
