using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A piece of track. When the track wants to grow here, it looks whether anything stands on the cells around it.</summary>
public sealed partial class RailroadCtrller : SceneComponent
{
    [Authored] public RailroadType m_Type;
    [Authored] public Transform m_TrsPtRoot = null!;

    public readonly List<Transform> m_LstTrsRoadPts = [];

    Collider m_Col = null!;
    float m_CheckTimer;
    bool m_HasItemNearBy;
    RailroadNode? m_CachingNode;

    protected override void OnCreated()
    {
        for (var i = 0; i < m_TrsPtRoot.ChildCount; i++)
            m_LstTrsRoadPts.Add(m_TrsPtRoot.GetChild(i));
        m_Col = Object.Get<Collider>()!;
        m_Col.IsEnabled = false;
    }

    /// <summary>The answer comes two physics steps later: the track grows, or waits until the wagons have cleared the way.</summary>
    public void CheckAroundTrigger(RailroadNode node)
    {
        if (m_CachingNode != null)
            return;
        (m_CachingNode, m_CheckTimer, m_HasItemNearBy) = (node, 2 * Clock.Step, false);
        m_Col.IsEnabled = true;
    }

    protected override void OnFixedStep()
    {
        if (m_CachingNode is not { } node)
            return;
        m_CheckTimer -= Clock.Step;
        if (m_CheckTimer > Clock.Step / 2)
            return;
        m_Col.IsEnabled = false;
        m_CachingNode = null;
        if (!m_HasItemNearBy)
            RailwayMgr.S.ExpandCheckdRailroad(node);
    }

    protected override void OnTriggerEntered(Collider other) => m_HasItemNearBy |= other.Object.Tag == RailwayMgr.ItemTag;
}
