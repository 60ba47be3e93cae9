namespace Quillmar.Game;

/// <summary>For what a character remembers only as long as it lives.</summary>
public class RoleRuntimeData(RoleBaseCtrller owner) : EntityRuntimeData(owner)
{
    public readonly RoleBaseCtrller m_RoleOwner = owner;
}
