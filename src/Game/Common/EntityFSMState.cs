/*
 * Lets a state subscribe to events through a helper that is borrowed from a pool at the first
 * registration and given back on Exit. As states are used again, subscriptions belong in Enter, to
 * be made anew each time.
 */
using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A state of an <see cref="EntityFSMComponent"/>. What it listens to on the event bus ends with it.</summary>
public class EntityFSMState<T>(EntityFSMComponent owner) : FSMState<T>
{
    protected readonly EntityFSMComponent m_Owner = owner;
    EventRegisterHelper? m_EventRegisterHelper;

    public override void Enter(T entity) { }
    public override void Execute(T entity, float dt) { }
    /// <summary>
    /// An override must call this, or its subscriptions outlive the state.
    /// </summary>
    public override void Exit(T entity) => UnRegisterAllEvent();

    protected void RegisterEvent<K>(K key, OnEvent callback) where K : struct, Enum
    {
        if (m_EventRegisterHelper == null)
        {
            m_EventRegisterHelper = ObjectPool<EventRegisterHelper>.S.Allocate();
            m_EventRegisterHelper.eventSystem = EventSystem.S;
        }
        m_EventRegisterHelper.Register(key, callback);
    }

    protected static void SendEvent<K>(K key, params object[] args) where K : struct, Enum => EventSystem.S.Send(key, args);

    protected void UnRegisterAllEvent()
    {
        if (m_EventRegisterHelper != null)
            ObjectPool<EventRegisterHelper>.S.Recycle(m_EventRegisterHelper);
        // Forgotten once returned, so it is not recycled twice and the next registration borrows
        // afresh.
        m_EventRegisterHelper = null;
    }
}
