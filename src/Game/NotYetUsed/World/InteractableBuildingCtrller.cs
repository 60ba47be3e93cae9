using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Stands beside a <see cref="PlayableInteractionCtrller"/>. Derive from it to answer the play, or to hold the next one back.
/// </summary>
public class InteractableBuildingCtrller : SceneComponent
{
    protected bool m_IsReady = true, m_Running;

    public bool isReady => m_IsReady;

    protected override void OnEnabled()
    {
        EventSystem.S.Register(EventID.OnRoleSit, OnRoleSit);
        EventSystem.S.Register(EventID.OnRoleStandUp, OnRoleStandUp);
    }

    protected override void OnDisabled()
    {
        EventSystem.S.UnRegister(EventID.OnRoleSit, OnRoleSit);
        EventSystem.S.UnRegister(EventID.OnRoleStandUp, OnRoleStandUp);
    }

    protected virtual void OnRoleSit(int key, params object[] args) { }
    protected virtual void OnRoleStandUp(int key, params object[] args) { }
}
