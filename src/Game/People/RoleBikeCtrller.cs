/*
 * Shows or hides a scooter under a character and changes the rider's speed, turning and hands to
 * match. LoadBikeState must run first, because it finds the rider and his arms and keeps the
 * resting angle of the steering. SetBikeState then switches riding on or off, and while the
 * scooter is visible each late frame turns the rider's remaining turn into steering and lean.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A scooter below its rider. It is faster, turns more slowly and leans into the bends.</summary>
public sealed class RoleBikeCtrller : SceneComponent
{
    /// <summary>
    /// Added to the rider's own values: with his defaults of 5 and 1000 he rides at 10.5 and turns
    /// 400 degrees a second. The negative turn also makes Grip brake him in bends.
    /// </summary>
    const float ExtraSpeed = 5.5f, LessTurn = -600;

    static readonly Vector3 m_InitRootAngle = new(-90, -90, 90);

    [Authored] public Transform m_TrsRoot = null!, m_TrsSteering = null!;
    /// <summary>Where the left and the right hand hold on.</summary>
    [Authored] public Transform? m_TrsLH, m_TrsRH;
    [Authored] public Motor? m_Motor;

    RoleBaseCtrller? m_OwnerCtrller;
    Vector3 m_InitSteerAngle;
    List<ArmChain> m_HandIKs = [];

    /// <summary>To be called when it hangs below its rider.</summary>
    public void LoadBikeState()
    {
        m_TrsRoot.Object.SetActive(false);
        m_OwnerCtrller = Object.GetAbove<RoleBaseCtrller>();
        m_HandIKs = m_OwnerCtrller?.Object.GetAllBelow<ArmChain>(includeInactive: true) ?? [];
        m_InitSteerAngle = m_TrsSteering.LocalAngles;
    }

    public void SetBikeState(bool isOn)
    {
        m_TrsRoot.Object.SetActive(isOn);
        m_OwnerCtrller?.SetSpdModParams(1, isOn ? ExtraSpeed : 0);
        m_OwnerCtrller?.SetRotSpdModParams(1, isOn ? LessTurn : 0);
        if (m_HandIKs.Count >= 2)
            (m_HandIKs[0].Target, m_HandIKs[1].Target) = isOn ? (m_TrsLH, m_TrsRH) : (null, null);
    }

    protected override void OnLateFrame()
    {
        m_Motor?.SetRunning(m_TrsRoot.Object.IsActive && m_OwnerCtrller?.curSpeed > 0);
        if (m_OwnerCtrller == null || !m_TrsRoot.Object.IsActive)
            return;
        var turn = m_OwnerCtrller.deltaDegree;
        m_TrsSteering.LocalAngles = m_InitSteerAngle + new Vector3(0, 0, Math.Clamp(turn, -60, 60));
        // Leans half as far as is still to be turned, so the limit of 8 is reached at 16 degrees.
        m_TrsRoot.LocalAngles = m_InitRootAngle - new Vector3(Math.Clamp(turn * 0.5f, -8, 8), 0, 0);
    }

    public void CleanBike()
    {
        m_OwnerCtrller = null;
        m_HandIKs = [];
    }
}
