namespace Quillmar.Game;

/// <summary>A piece of an entity's behaviour, ticked with it.</summary>
public abstract class EntityComponent
{
    protected EntityMonoBase? m_Owner;

    /// <summary>-1 without an owner.</summary>
    public int ownerId => m_Owner?.entityID ?? -1;

    public virtual void InitComponent(EntityMonoBase owner) => m_Owner = owner;
    /// <summary>With the entity's first tick.</summary>
    public virtual void DoStart() { }
    public abstract void DoTick(float deltaTime);
    public virtual void DoFixedTick(float deltaTime) { }
    public virtual void DoClean() => m_Owner = null;
}
