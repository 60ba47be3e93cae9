using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>An area of a building. It tells whoever owns the area who comes, stays (once a fixed step) and goes.</summary>
public sealed class BuildingTrigger : SceneComponent
{
    [Authored] public Collider? m_Trigger;
    /// <summary>Keeps people out of the area.</summary>
    [Authored] public Collider? m_Collider;

    public Action<Collider>? onEnter, onStay, onExit;

    /// <summary>Where one stands to be in it. What belongs to an area may lie beside it, at its own place.</summary>
    public Vector3 middle => m_Trigger == null ? Transform.Position : m_Trigger.Transform.ToWorld(m_Trigger.Center) with { Y = 0 };

    protected override void OnTriggerEntered(Collider other) => onEnter?.Invoke(other);
    protected override void OnTriggerStayed(Collider other) => onStay?.Invoke(other);
    protected override void OnTriggerLeft(Collider other) => onExit?.Invoke(other);

    public void SetTriggerState(bool state) => m_Trigger?.IsEnabled = state;
    public void SetColliderState(bool state) => m_Collider?.IsEnabled = state;
}
