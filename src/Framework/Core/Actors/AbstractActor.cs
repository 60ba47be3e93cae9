using System;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Hosts components, at most one of each class, and drives their life: woken with the actor, started before its first
/// frame, ticked every frame, destroyed with it. One that is added later catches up at once.
/// </summary>
public abstract class AbstractActor : SceneComponent
{
    // Replaced, never changed: a walk goes on over the list it began with.
    ICom[] m_ComponentList = [], m_UpdateComList = [];
    bool m_HasAwake, m_HasStart;
    EventSystem? m_EventSystem;

    /// <summary>The actor's own event bus.</summary>
    public EventSystem eventSystem => m_EventSystem ??= ObjectPool<EventSystem>.S.Allocate();

    protected override void OnCreated()
    {
        foreach (var com in Object.GetAll<AbstractMonoCom>())
            AddCom(com);
        OnActorAwake();
        ProcessAllCom(AwakeCom);
        m_HasAwake = true;
    }

    protected override void OnStarted()
    {
        OnActorStart();
        ProcessAllCom(StartCom);
        m_HasStart = true;
    }

    protected override void OnFrame() => UpdateAllComs();
    protected override void OnLateFrame() => LateUpdateAllComs();

    protected override void OnDestroyed()
    {
        ProcessAllCom(DestroyCom);
        m_ComponentList = m_UpdateComList = [];
        OnActorDestroy();
    }

    protected virtual void OnActorAwake() { }
    protected virtual void OnActorStart() { }
    protected virtual void OnActorDestroy() { }
    protected virtual void OnAddCom(ICom com) { }
    protected virtual void OnRemoveCom(ICom com) { }

    protected void UpdateAllComs() => Walk(ref m_UpdateComList, Clock.Delta, static (com, dt) => com.OnComUpdate(dt));
    protected void LateUpdateAllComs() => Walk(ref m_UpdateComList, Clock.Delta, static (com, dt) => com.OnComLateUpdate(dt));
    protected void ProcessAllCom(Action<ICom> process) => Walk(ref m_ComponentList, process, static (com, process) => process(com));

    /// <summary>From the last to the first. Those removed on the way are skipped; new ones wait for the next walk.</summary>
    static void Walk<T>(ref ICom[] list, T argument, Action<ICom, T> call)
    {
        var coms = list;
        for (var i = coms.Length - 1; i >= 0; i--)
            if (coms == list || list.Contains(coms[i]))
                call(coms[i], argument);
    }

    protected void AwakeCom(ICom com) => com.AwakeCom(this);
    protected void StartCom(ICom com) => com.OnComStart();
    protected void DestroyCom(ICom com) => com.DestroyCom();

    public void AddCom(ICom? com)
    {
        if (com == null)
            return;
        if (GetCom(com.GetType()) != null)
        {
            Log.w("Already Add Component:" + Object.Name);
            return;
        }
        m_ComponentList = [.. m_ComponentList, com];
        if (com is not SceneComponent)
            m_UpdateComList = [.. m_UpdateComList.Append(com).OrderBy(com => com.comOrder)];
        OnAddCom(com);
        if (m_HasAwake)
            AwakeCom(com);
        if (m_HasStart)
            StartCom(com);
    }

    /// <summary>Answers the new component also when the actor refused it.</summary>
    public T AddCom<T>() where T : AbstractCom, new()
    {
        var com = new T();
        AddCom(com);
        return com;
    }

    public T AddMonoCom<T>() where T : AbstractMonoCom, new()
    {
        var com = Object.Add<T>();
        AddCom(com);
        return com;
    }

    /// <summary>The one of exactly this class.</summary>
    public ICom? GetCom(Type t) => Array.FindLast(m_ComponentList, com => com.GetType() == t);

    /// <summary>The last added one that is of this class or derived from it.</summary>
    public T? GetCom<T>() where T : class => Array.FindLast(m_ComponentList, com => com is T) as T;

    public void RemoveCom<T>() where T : class => RemoveCom(GetCom<T>() as ICom);

    public void RemoveCom(ICom? com)
    {
        if (com == null || !m_ComponentList.Contains(com))
            return;
        m_ComponentList = [.. m_ComponentList.Where(other => other != com)];
        m_UpdateComList = [.. m_UpdateComList.Where(other => other != com)];
        OnRemoveCom(com);
        DestroyCom(com);
    }
}
