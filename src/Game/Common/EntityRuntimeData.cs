namespace Quillmar.Game;

/// <summary>What an entity remembers only as long as it lives.</summary>
public class EntityRuntimeData(EntityMonoBase owner)
{
    protected EntityMonoBase? m_Owner = owner;

    public virtual void CleanData() => m_Owner = null;
}
