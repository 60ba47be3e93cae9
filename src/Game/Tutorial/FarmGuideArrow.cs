using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>An arrow that leads the player to a place in the world.</summary>
public class FarmGuideArrow : SceneComponent
{
    /// <summary>So near the goal the player needs nobody to turn him.</summary>
    const float Near = 3;

    /// <summary>How much higher the player's arrow rides where it points at the camera: lower it would hide his head.</summary>
    const float Lift = 1.5f;

    [Authored] public FarmArrowType m_Type;
    /// <summary>What can be seen of it.</summary>
    [Authored] public Transform m_Tran = null!;
    [Authored] public Renderer m_Render = null!;

    Vector3 m_Target, m_OffsetPos;
    /// <summary>What the player's arrow rides on.</summary>
    Transform? m_FollowTran;
    /// <summary>Goes before the fixed place.</summary>
    Transform? m_TargetTran;
    bool m_IsShow;

    public bool isSeen => m_Tran.Object.IsActive;

    public void SetArrow(Vector3 target, Vector3 offset, Transform? arrowPos, Transform? targetTrans = null)
    {
        (m_Target, m_OffsetPos, m_TargetTran) = (target, offset, targetTrans);
        m_FollowTran = m_Type == FarmArrowType.ManArrow ? arrowPos : null;
        Object.SetActive(true);
        Place();
    }

    public void ShowArrow() => Show(true);
    public void HideArrow() => Show(false);

    void Show(bool isShown)
    {
        if (m_IsShow == isShown)
            return;
        m_IsShow = isShown;
        m_Tran.Object.SetActive(isShown);
    }

    public void ForceHideArrow() => Object.SetActive(false);

    public void OpenRender(bool open) => m_Render.IsEnabled = open;

    protected override void OnLateFrame() => Place();

    void Place()
    {
        var goal = m_TargetTran.Exists() ? m_TargetTran.Position : m_Target;
        if (m_Type == FarmArrowType.TargetArrow)
        {
            Transform.Position = goal + m_OffsetPos;
            ShowWay(Transform.Position);
        }
        else if (m_FollowTran.Exists())
        {
            Transform.Position = m_FollowTran.Drawn.Translation + m_OffsetPos;
            Transform.LookAtXZ(goal);
            if (Cameras.Main is { } camera)
                Transform.Position += new Vector3(0, Lift * Math.Max(0, -Vector3.Dot(Transform.Forward, camera.Transform.Forward)), 0);
        }
    }

    static void ShowWay(Vector3 goal)
    {
        if (FarmMgr.S.TrsPlayer is not { } player)
            return;
        if (((goal - player.Position) with { Y = 0 }).Length() > Near)
            FarmGuideMgr.S.ShowGuideArrowMan();
        else
            FarmGuideMgr.S.HideGuideArrowMan();
    }
}

public enum FarmArrowType
{
    /// <summary>Rides above the player and turns towards the goal.</summary>
    ManArrow,
    /// <summary>Stands over the goal.</summary>
    TargetArrow,
}
