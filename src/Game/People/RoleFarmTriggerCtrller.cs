/*
 * Passes the contacts of a sphere collider on to whoever has set its callbacks, as the chopping
 * component does to keep its list of trees. BindToEntity hangs it before its owner and takes over
 * the owner's id. Radius and on or off are kept by the collider itself, not here.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game;

public enum RoleFarmTriggerType { None, Seeding, Watering, Harvesting }

/// <summary>How far somebody reaches with a tool: a ball before the chest that notices trees.</summary>
public sealed class RoleFarmTriggerCtrller : SceneComponent
{
    [Authored] public RoleFarmTriggerType type;
    /// <summary>Fly from where the tool bites.</summary>
    [Authored] public ParticleSystem? m_PsChips;

    SphereCollider? m_Col;

    public Action<Collider>? onEnter, onStay, onExit;

    /// <summary>
    /// Looked up at first use and then kept. Without a collider the setters do nothing and isEnable
    /// is false.
    /// </summary>
    SphereCollider? Ball => m_Col ??= Object.Get<SphereCollider>();

    public int ownerId { get; private set; } = -1;
    public bool isEnable => Ball is { IsEnabled: true };

    public void BindToEntity(EntityMonoBase entity)
    {
        ownerId = entity.entityID;
        Object.Name = ownerId.ToString();
        Transform.SetParent(entity.Transform, keepPlace: false);
        Transform.LocalPosition = new(0, 0.2f, 0.7f);
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
    }

    public void SetTriggerType(RoleFarmTriggerType kind) => type = kind;
    public void SetColRadius(float radius) => Ball?.Radius = radius;
    public void SetTriggerState(bool state) => Ball?.IsEnabled = state;

    protected override void OnTriggerEntered(Collider other) => onEnter?.Invoke(other);
    protected override void OnTriggerStayed(Collider other) => onStay?.Invoke(other);
    protected override void OnTriggerLeft(Collider other) => onExit?.Invoke(other);
}
