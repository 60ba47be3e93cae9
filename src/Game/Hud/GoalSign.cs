using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Names the next building that the player can save for, what it costs and what it is good for. A tap shows the way.
/// </summary>
public class GoalSign : SceneComponent, IWalkable
{
    /// <summary>Patience: a guide's words are often followed by others.</summary>
    const float Seconds = 0.3f, Patience = 1.5f;
    const string Payable = "#B6F56A";

    [Authored] public Label m_TxtName = null!, m_TxtPrice = null!, m_TxtUse = null!;
    [Authored] public Slider m_Progress = null!;
    [Authored] public Button m_Board = null!;

    readonly GoalWay way = new();
    Interval look;
    bool hasRoom;

    /// <summary>Till then it would only flash up: guides go first.</summary>
    double earliest;

    /// <summary>Until the first new land, guides name every goal. Later, too, their words take its place.</summary>
    BuildingCtrller? Goal => hasRoom && (FarmMgr.S.GetAcitveBuilding(NamedBuildings.NewLand) != null
        || WorldInfoMgr.data.mapData.GetMapStarLevel(0) > 1) ? FarmMgr.S.nextGoal : null;

    protected override void OnCreated() => m_Board.Clicked.Add(OnClickBoard);
    protected override void OnEnabled() => look.End(Seconds);
    protected override void OnDisabled() => way.Hide();

    protected override void OnFrame()
    {
        look.Pass(Clock.UnscaledDelta);
        FindRoom();
        if (!look.IsOver(Seconds))
            return;
        Show(Goal);
        way.Look(Goal);
    }

    void FindRoom()
    {
        if (GuideMgr.S.runningSteps.Count > 0 || UIMgr.S.FindPanel(UIID.GuideWordPanel) is { hasOpen: true })
            earliest = Clock.RealNow + Patience;
        else if (!FarmMgr.S.IsWorldReady || !hasRoom && UIMgr.S.FindPanel(UIID.CrossPanel) != null)
            earliest = Clock.RealNow + Seconds;
        if (hasRoom == Clock.RealNow >= earliest)
            return;
        hasRoom = !hasRoom;
        look.End(Seconds);
    }

    void OnClickBoard()
    {
        if (Goal is { } goal)
            way.Show(goal);
    }

    void Show(BuildingCtrller? goal)
    {
        var isNew = !m_Board.Object.IsSelfActive;
        m_Board.Object.SetActive(goal != null);
        if (goal == null)
            return;
        if (isNew)
            m_Board.Transform.SpringUp(0.25f);
        m_TxtName.Text = TDLanguageTable.Get($"Building_{goal.buildingId}");
        m_TxtUse.Text = TDLanguageTable.Get("Goal_" + UseOf(goal));
        var isTooEarly = goal.curState == BuildingStateEnum.LockedPlayerLv;
        var needs = goal.m_UnlockNeeds.Where(static need => need.need > 0);
        m_TxtPrice.Text = isTooEarly ? $"(exp) {goal.m_LockPlayerLv}" : string.Join(' ', needs.Select(PriceOf));
        m_Progress.Value = isTooEarly ? 0 : needs.Select(static need => Math.Min(1, Owned(need) / (float)need.need))
            .DefaultIfEmpty(1).Average();
    }

    /// <summary>What a machine makes speaks for it.</summary>
    static string UseOf(BuildingCtrller goal) => goal switch
    {
        AreaCtrller => "land",
        RawItemWarehouseCtrller => "yard",
        _ => $"{TDFactoryConfTable.Find(goal.buildingId)?.prodItemType}",
    };

    static long Owned(BuildingLockElem need) => PackMgr.S.GetPlayerPackItemCurrent(need.type);

    static string PriceOf(BuildingLockElem need)
    {
        var price = LongToShortHelper.Long2ShortStr(need.need);
        return $"({(int)need.type}) " + (Owned(need) < need.need ? price : $"<color={Payable}>{price}</color>");
    }
}
