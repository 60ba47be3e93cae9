/*
 * Joins an engine component to the life of an AbstractActor, which wakes, starts and destroys it
 * but leaves the ticking to the engine.
 */
using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A component that stands on its actor's scene object and has the engine's own frame hooks.</summary>
public abstract class AbstractMonoCom : SceneComponent, ICom
{
    public AbstractActor? actor { get; private set; }
    public virtual int comOrder => ComOrderDefine.DEFAULT;

    public void AwakeCom(AbstractActor actor)
    {
        this.actor = actor;
        OnActorBind(actor);
        OnComAwake();
    }

    protected virtual void OnActorBind(AbstractActor actor) { }
    protected virtual void OnComAwake() { }
    public virtual void OnComStart() { }
    public void OnComEnable() { }
    /// <summary>
    /// Never reached from the actor's walk, because AddCom keeps every SceneComponent out of
    /// m_UpdateComList.
    /// </summary>
    public void OnComUpdate(float dt) => throw new NotSupportedException();
    public void OnComLateUpdate(float dt) => throw new NotSupportedException();
    public void OnComDisable() { }

    public void DestroyCom()
    {
        OnComDestroy();
        actor = null;
        // Removing the component from its actor therefore ends the engine component too, after
        // OnComDestroy has run.
        Destroy();
    }

    protected virtual void OnComDestroy() { }
}
