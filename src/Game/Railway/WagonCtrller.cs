/*
 * Seats a manager's figure on the wagon, turns the saw and strikes the items that the wagon
 * touches. SetData must come first, because the seat, the damage and the saw all depend on m_Data;
 * it also registers for changes of seat. Each change runs LoadWagonMgrInfo, which drops the old
 * figure and requests a new one, and Seat receives that when it has loaded.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A wagon with a seat for a manager. While somebody sits there, its saw bites what stands beside the track.</summary>
public sealed class WagonCtrller : LocomotiveCtrller
{
    /// <summary>Degrees a second.</summary>
    [Authored] public float m_KnifeSpd;
    [Authored] public Transform m_TrsKnife = null!, m_TrsMgrPt = null!;

    RailWagonInfoRecorder m_Data = null!;
    EmpManagerCtrller? m_Mgr;
    /// <summary>Whom the figure shows, or will show when it has arrived.</summary>
    int m_MgrId;

    /// <summary>
    /// A locked wagon counts as empty whatever settleId it holds, and a negative id becomes 0.
    /// </summary>
    int SettleId => m_Data.unlocked > 0 ? Math.Max(0, m_Data.settleId) : 0;

    /// <summary>What a hit does; 0 without a manager.</summary>
    float Damage => WorldInfoMgr.data.mapData.commonMgrData.GetMgrData(SettleId) is { } manager
        ? RailwayUtils.GetWagonRealDmg(TDRailwayManagerConfTable.GetMgrConf(1, manager.lvl)?.dmgVal ?? 0) : 0;

    public void SetData(RailWagonInfoRecorder data)
    {
        m_Data = data;
        LoadWagonMgrInfo();
        EventSystem.S.Register(EventID.OnRailwayWagonMgrSettled, OnRailwayMgrUpdate);
    }

    void OnRailwayMgrUpdate(int key, params object[] args) => LoadWagonMgrInfo();

    public override void ReloadModel() => LoadWagonMgrInfo();

    void LoadWagonMgrInfo()
    {
        var id = SettleId;
        m_TrsKnife.Object.SetActive(id > 0);
        // His figure may have ended with the last world.
        if (id == m_MgrId && (id == 0 || m_Mgr.Exists()))
            return;
        if (m_Mgr.Exists())
            EntityMonoBase.DestorySelf(m_Mgr);
        (m_MgrId, m_Mgr) = (id, null);
        if (id > 0 && TDManagerConfTable.Find(id) is { } conf)
            AddressableResMgr.S.InstantiateAsync(conf.mgrPrefab, (figure, _) => Seat(figure, id), m_TrsMgrPt);
    }

    void Seat(SceneObject? figure, int id)
    {
        // The figure can arrive late: the wagon may be gone, the seat may have changed hands, or
        // an earlier request may have filled it, since LoadWagonMgrInfo asks again for the same
        // manager while m_Mgr is missing. Such a figure is destroyed, so that one at most stays
        // seated.
        if (figure?.Get<EmpManagerCtrller>() is not { } manager || !this.Exists() || SettleId != id || m_Mgr.Exists())
        {
            figure?.Destroy();
            return;
        }
        m_Mgr = manager;
        manager.Register(false);
        // His thoughts would float where others sit.
        manager.RemoveComponent(typeof(EmpEmotionComponent));
        manager.TickLogic(Clock.Delta);
        manager.HackPlayAnimation();
        figure.GetAll<Collider>().ForEach(static shape => shape.IsEnabled = false);
        var seat = figure.Transform;
        seat.LocalPosition = Vector3.Zero;
        seat.LocalRotation = Quaternion.Identity;
        seat.LocalScale = Vector3.One;
    }

    public override void UpdateMovement(float seconds)
    {
        base.UpdateMovement(seconds);
        // Degrees become radians: at an m_KnifeSpd of 180, half a second gives 180 * 0.5 * π / 180
        // = π/2, a quarter turn.
        if (RailwayMgr.S.isInRailwayScene && SettleId > 0)
            m_TrsKnife.LocalRotation *= Quaternion.CreateFromAxisAngle(-Vector3.UnitY, m_KnifeSpd * seconds * MathF.PI / 180);
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Tag != RailwayMgr.ItemTag || !RailwayMgr.S.isRunnimg)
            return;
        RailwayMgr.S.ClearTargetChangeCounter(this);
        // The item's id is read from its object's name; a name that is no number is passed over,
        // as is a hit without damage.
        if (Damage is > 0 and var damage && int.TryParse(other.Object.Name, out var id))
            RailwayMgr.S.GetAroundItemById(id)?.Glint(damage);
    }

    protected override void OnDestroyed() => EventSystem.S?.UnRegister(EventID.OnRailwayWagonMgrSettled, OnRailwayMgrUpdate);
}
