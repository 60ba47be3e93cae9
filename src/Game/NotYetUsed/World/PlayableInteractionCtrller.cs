using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Marks a place of a <see cref="PlayableInteractionCtrller"/>.</summary>
public sealed class PlayableInterMono : SceneComponent;

/// <summary>Something to play on, with several places. It invites the player who stops in its trigger to the nearest one.</summary>
public sealed class PlayableInteractionCtrller : SceneComponent
{
    /// <summary>Where one stands afterwards.</summary>
    [Authored] public Transform? m_ExitPoint;

    List<PlayableInterMono> m_InterPoints = [];
    InteractableBuildingCtrller? m_BuildCtrl;
    bool m_Playing;

    protected override void OnEnabled()
    {
        m_BuildCtrl = Object.Get<InteractableBuildingCtrller>();
        m_InterPoints = Object.GetAllBelow<PlayableInterMono>();
        EventSystem.S.Register(EventID.OnRoleStandUp, OnRoleStandUp);
        if (Object.Get<Collider>() is { } trigger)
            StartRoutine(OpenLater(trigger));
    }

    /// <summary>Whoever stands where it appears is not caught at once.</summary>
    static IEnumerator OpenLater(Collider trigger)
    {
        trigger.IsEnabled = false;
        yield return Wait.RealSeconds(1);
        trigger.IsEnabled = true;
    }

    protected override void OnDisabled() => EventSystem.S.UnRegister(EventID.OnRoleStandUp, OnRoleStandUp);

    protected override void OnTriggerStayed(Collider other)
    {
        if (m_Playing || m_InterPoints.Count == 0 || !FarmMgr.S.IsTriggerIdlePlayer(other.Object) || m_BuildCtrl is { isReady: false })
            return;
        var nearest = m_InterPoints.MinBy(point => Vector3.Distance(point.Transform.Position, other.Transform.Position))!;
        EventSystem.S.Send(EventID.OnRoleSit, nearest.Transform, true, Object);
        m_Playing = true;
    }

    void OnRoleStandUp(int key, params object[] args)
    {
        if (!m_Playing)
            return;
        m_Playing = false;
        if (args is [Transform role, ..] && m_ExitPoint != null)
            role.Position = m_ExitPoint.Position with { Y = 0 };
    }
}
