namespace Quillmar.Game;

/// <summary>Somebody who works at a building.</summary>
public class RoleWorkerCtrller : RoleBaseCtrller
{
    /// <summary>Also the index of his pack; below 0.</summary>
    public int m_RoleWorkerId;

    public virtual void SetWorkplaceInfo(int ownerId, ItemTypeEnum itemType, Vector3 pos) { }
}
