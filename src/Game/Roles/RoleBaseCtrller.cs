namespace Quillmar.Game;

/// <summary>Somebody who walks through the world.</summary>
public class RoleBaseCtrller : EntityMonoBase
{
    public virtual RoleStateEnum curStateMain => RoleStateEnum.Idle;
}
