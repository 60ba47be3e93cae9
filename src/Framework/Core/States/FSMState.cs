namespace Tolvane;

/// <summary>What an entity of type T does for a while. It is used again: its fields keep their values between visits.</summary>
public class FSMState<T>
{
    public virtual string stateName => GetType().Name;

    public virtual void Enter(T entity) { }
    public virtual void Execute(T entity, float dt) { }
    public virtual void Exit(T entity) { }
    public virtual void OnMsg(T entity, int key, params object[] args) { }
}
