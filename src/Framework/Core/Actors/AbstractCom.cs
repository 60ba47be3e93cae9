/*
 * Gives a plain object its life under an AbstractActor, which calls AwakeCom, OnComStart, the
 * update hooks and finally DestroyCom.
 */
namespace Tolvane;

/// <summary>A component that is a plain object; its actor ticks it every frame.</summary>
public abstract class AbstractCom : ICom
{
    public AbstractActor? actor { get; private set; }
    /// <summary>
    /// The actor sorts upwards by this but walks from the end, so a higher number is ticked
    /// earlier.
    /// </summary>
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
    public virtual void OnComUpdate(float dt) { }
    public virtual void OnComLateUpdate(float dt) { }
    public void OnComDisable() { }

    public void DestroyCom()
    {
        // Runs first, so that the hook can still use actor.
        OnComDestroy();
        actor = null;
    }

    protected virtual void OnComDestroy() { }
}
