using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Something that lives in the world: a person, a truck, a building. It starts with its first tick and leaves with the
/// tick after its end was asked for, so entities may come and go while others are ticked.
/// </summary>
public class EntityMonoBase : SceneComponent
{
    internal int m_EntityId = -1;
    /// <summary>Its scene object ends with it.</summary>
    protected bool m_DestroyOnRemove = true;
    protected EntityStateEnum m_EntityState;
    protected readonly List<EntityComponent> m_Components = [];
    bool m_IsMannulActive;
    Dictionary<int, List<OnEvent>>? m_DictEntityEvts;

    /// <summary>-1 before it is registered.</summary>
    public int entityID => m_EntityId;
    public EntityStateEnum entityState => m_EntityState;

    /// <param name="manualActive">After its start it waits for <see cref="SetLogicActive"/>.</param>
    public virtual void Register(bool manualActive)
    {
        m_EntityState = EntityStateEnum.BeforeStart;
        EntityMgr.S.RegisterEntity(this);
        m_IsMannulActive = manualActive;
    }

    /// <summary>Only from its first tick on.</summary>
    public void SetLogicActive()
    {
        if (m_EntityState == EntityStateEnum.WaitingActive)
            m_EntityState = EntityStateEnum.Active;
    }

    /// <summary>May be asked twice.</summary>
    public virtual void OnDesotrySelf() => m_EntityState = EntityStateEnum.WaitingDestory;

    public static void DestorySelf(EntityMonoBase? entity) => entity?.OnDesotrySelf();

    public virtual void DoOnEntityClean()
    {
        m_Components.Clear();
        if (m_DestroyOnRemove && this.Exists())
            Object.Destroy();
    }

    public virtual T AddComponent<T>(T comp) where T : EntityComponent
    {
        comp.InitComponent(this);
        m_Components.Add(comp);
        return comp;
    }

    /// <summary>And all others of exactly its class.</summary>
    public void RemoveComponent<T>(T comp) where T : EntityComponent
    {
        comp.DoClean();
        RemoveComponent(typeof(T));
    }

    public void RemoveComponent(Type type) => m_Components.RemoveAll(component => component.GetType() == type);

    public bool HasComponent(Type type) => m_Components.Exists(component => component.GetType() == type);

    public virtual void StartLogic()
    {
        for (var i = 0; i < m_Components.Count; i++)
            m_Components[i].DoStart();
    }

    public virtual void TickOnActive(float deltaTime) { }
    public virtual void LateTickOnActive(float deltaTime) { }
    public virtual void FixedTickOnActive(float deltaTime) { }

    public void TickLogic(float deltaTime)
    {
        switch (m_EntityState)
        {
            case EntityStateEnum.BeforeStart:
                m_EntityState = m_IsMannulActive ? EntityStateEnum.WaitingActive : EntityStateEnum.Active;
                StartLogic();
                break;
            case EntityStateEnum.Active:
                // A component that joins meanwhile is ticked at once.
                for (var i = 0; i < m_Components.Count; i++)
                    m_Components[i].DoTick(deltaTime);
                TickOnActive(deltaTime);
                break;
            case EntityStateEnum.WaitingDestory:
                Clean();
                break;
        }
    }

    void Clean()
    {
        m_EntityState = EntityStateEnum.Destroyed;
        for (var i = 0; i < m_Components.Count; i++)
            Guard.Run(m_Components[i], static component => component.DoClean());
        EntityMgr.S.UnRegisterEntity(this);
        DoOnEntityClean();
    }

    public void TickFixedLogic(float deltaTime)
    {
        if (m_EntityState != EntityStateEnum.Active)
            return;
        FixedTickOnActive(deltaTime);
        for (var i = 0; i < m_Components.Count; i++)
            m_Components[i].DoFixedTick(deltaTime);
    }

    /// <summary>Events of this entity alone.</summary>
    public void RegisterSelfEvt(int key, OnEvent fun)
    {
        m_DictEntityEvts ??= [];
        if (!m_DictEntityEvts.TryGetValue(key, out var handlers))
            m_DictEntityEvts.Add(key, handlers = []);
        if (handlers.Contains(fun))
            Log.w("Already Register Same Event:" + (EventID)key);
        else
            handlers.Add(fun);
    }

    public void UnRegisterSelfEvt(int key, OnEvent fun) => m_DictEntityEvts?.GetValueOrDefault(key)?.Remove(fun);

    public void SendSelfEvt(int key, params object[] args)
    {
        foreach (var handler in m_DictEntityEvts?.GetValueOrDefault(key)?.ToArray() ?? [])
            handler(key, args);
    }
}

/// <summary>What an entity remembers only as long as it lives.</summary>
public class EntityRuntimeData(EntityMonoBase owner)
{
    protected EntityMonoBase? m_Owner = owner;

    public virtual void CleanData() => m_Owner = null;
}

/// <summary>The life of an entity, from its registration to its end.</summary>
public enum EntityStateEnum { None, BeforeStart, WaitingActive, Active, WaitingDestory, Destroyed }
