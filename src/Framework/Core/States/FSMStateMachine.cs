/*
 * Keeps one current and one global state for an entity and calls their Enter, Execute and Exit. A
 * switch leaves the old state, stores and enters the new one, then calls the change hooks. The
 * methods ending in ByID get the state from stateFactory first.
 */
using System;

namespace Tolvane;

/// <summary>Drives an entity through its states; a global state can run beside them.</summary>
public class FSMStateMachine<T>(T entity)
{
    T m_Entity = entity;

    public FSMState<T>? currentState { get; private set; }
    public FSMState<T>? previousState { get; private set; }
    public FSMState<T>? globalState { get; private set; }
    public FSMStateFactory<T>? stateFactory { get; set; }
    public bool isRunning { get; } = true;

    /// <summary>Drops all states without leaving them.</summary>
    public void ResetStateMachine(T entity, FSMStateFactory<T>? factory)
    {
        (m_Entity, stateFactory) = (entity, factory);
        currentState = previousState = globalState = null;
    }

    /// <summary>Switching to the current state does nothing.</summary>
    public void SetCurrentState(FSMState<T>? state)
    {
        if (state == currentState)
        {
            Log.i("Change To SameState!");
            return;
        }
        // Leaving "no state" keeps previousState: after A, B, null it is still B.
        if (currentState != null)
        {
            currentState.Exit(m_Entity);
            previousState = currentState;
        }
        // Stored before Enter runs, so Enter sees itself as current and may switch again; that
        // inner switch then finishes before the hooks of this one.
        currentState = state;
        state?.Enter(m_Entity);
        OnCurrentStateChange();
        OnPreviousStateChange();
    }

    public void SetCurrentStateByID<K>(K key, bool forceCreate = false) where K : IConvertible
    {
        if (stateFactory?.GetState(key, forceCreate) is { } state)
            SetCurrentState(state);
        else
            Log.w("Not Find State By ID:" + key);
    }

    /// <summary>The same state is left and entered again.</summary>
    public void SetGlobalState(FSMState<T>? state)
    {
        globalState?.Exit(m_Entity);
        globalState = state;
        state?.Enter(m_Entity);
        OnGlobalStateChange();
    }

    /// <summary>
    /// Does nothing, and logs nothing, if there is no factory or no such state.
    /// </summary>
    public void SetGlobalStateByID<K>(K key, bool forceCreate = false) where K : IConvertible
    {
        if (stateFactory?.GetState(key, forceCreate) is { } state)
            SetGlobalState(state);
    }

    /// <summary>
    /// Called twice it swaps back: from A to B, it gives A, then B. With no previous state, the
    /// current one is left and none follows.
    /// </summary>
    public void RevertToPreviousState() => SetCurrentState(previousState);

    public void UpdateState(float dt)
    {
        if (!isRunning)
            return;
        // The global state goes first; if it switches the current state, the new one already
        // executes in this call.
        globalState?.Execute(m_Entity, dt);
        currentState?.Execute(m_Entity, dt);
    }

    public virtual void SendMsg(int key, params object[] args) { }

    protected virtual void OnGlobalStateChange() { }
    protected virtual void OnCurrentStateChange() { }
    protected virtual void OnPreviousStateChange() { }
}
