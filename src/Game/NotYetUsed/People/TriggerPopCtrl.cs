/*
 * Hands the trigger calls of its object on to two delegates, and lets the collider be resized or
 * switched off.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Tells who comes and goes within a radius.</summary>
public class TriggerPopCtrl : SceneComponent
{
    [Authored] public SphereCollider collider = null!;

    /// <summary>
    /// Plain fields: use += to add a listener, as = drops the others.
    /// </summary>
    public Action<Collider>? onEnter, onExit;

    protected override void OnTriggerEntered(Collider other) => onEnter?.Invoke(other);
    protected override void OnTriggerLeft(Collider other) => onExit?.Invoke(other);

    public void SetColliderSize(float radius) => collider.Radius = radius;
    public void SetActive(bool active) => collider.IsEnabled = active;
}
