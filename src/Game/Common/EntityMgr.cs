using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Knows everything that lives in the world and ticks it when the world manager says so: the newest first, so that whatever
/// leaves or joins meanwhile disturbs nobody.
/// </summary>
public sealed class EntityMgr : TSingleton<EntityMgr>
{
    readonly List<EntityMonoBase> m_Entities = [];
    readonly Dictionary<int, EntityMonoBase> m_DictEntities = [];

    /// <summary>Ids are never used again.</summary>
    int m_Counter;

    public int entityCount => m_Entities.Count;

    public void RegisterEntity(EntityMonoBase entity)
    {
        entity.m_EntityId = m_Counter++;
        m_Entities.Add(entity);
        m_DictEntities.Add(entity.m_EntityId, entity);
    }

    public void UnRegisterEntity(EntityMonoBase entity)
    {
        m_DictEntities.Remove(entity.m_EntityId);
        m_Entities.Remove(entity);
    }

    public EntityMonoBase? FindEntityById(int eId) => m_DictEntities.GetValueOrDefault(eId);

    public void Tick(float fDeltaTime)
    {
        for (var i = m_Entities.Count - 1; i >= 0; i--)
            if (i < m_Entities.Count)
                Guard.Run((m_Entities[i], fDeltaTime), static tick => tick.Item1.TickLogic(tick.fDeltaTime));
    }

    public void FixedTick(float fDeltaTime)
    {
        for (var i = m_Entities.Count - 1; i >= 0; i--)
            if (i < m_Entities.Count)
                Guard.Run((m_Entities[i], fDeltaTime), static tick => tick.Item1.TickFixedLogic(tick.fDeltaTime));
    }

    /// <summary>The world ends. Everything goes with the next tick.</summary>
    public void CleanEntities()
    {
        for (var i = 0; i < m_Entities.Count; i++)
            Guard.Run(m_Entities[i], EntityMonoBase.DestorySelf);
    }
}
