using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// Managers are known by the building that they manage.
public sealed partial class EmployeeMgr
{
    const float SubscriberBonus = 0.1f;

    readonly Dictionary<int, EmpManagerCtrller> m_DictActiveMgrs = [];

    static CommonMgrData Managers => WorldInfoMgr.data.mapData.commonMgrData;

    /// <summary>Brings the building's manager, if the player has him.</summary>
    public void LoadMgrModel(int id)
    {
        if (id <= 0 || m_DictActiveMgrs.ContainsKey(id) || TDManagerConfTable.Find(id) is not { } conf || Managers.GetMgrData(id) == null)
            return;
        var bring = InThisWorld<SceneObject>(figure => PutManager(figure, id));
        AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(conf.mgrPrefab, (figure, _) =>
        {
            if (figure != null)
                bring(figure);
        });
    }

    void PutManager(SceneObject figure, int id)
    {
        if (m_DictActiveMgrs.ContainsKey(id) || FarmMgr.S.GetAcitveBuilding(id) is not { } building
            || Put<EmpManagerCtrller>(figure) is not { } manager)
            return;
        (manager.Transform.LocalAngles, manager.Transform.LocalScale) = (new(0, 180, 0), Vector3.One);
        manager.SetWorkplaceInfo(id, ItemTypeEnum.None, building.Transform.Position + new Vector3(0, 0, 4));
        manager.Register(false);
        m_DictActiveMgrs.Add(id, manager);
    }

    /// <summary>What the building's manager multiplies its income with.</summary>
    public float GetMgrBonusRatio(int id) =>
        GetLevel(id, TDManagerConf.MoreIncome) is > 0 and var level
            ? 1 + Define.MGR_INCOME_ADDS[level - 1] / 100f + (IapRewardMgr.S.IsSubscribed ? SubscriberBonus : 0) : 1;

    /// <summary>The seconds that the building's manager takes off a production cycle.</summary>
    public float GetMgrReduceRatio(int id) =>
        GetLevel(id, TDManagerConf.FasterProduction) is > 0 and var level ? Define.MGR_INCOME_REDUCES[level - 1] : 0;

    /// <summary>0 if the player does not have the manager, or he is good at something else.</summary>
    static int GetLevel(int id, int bonusType) =>
        Managers.GetMgrData(id) is { } manager && TDManagerConfTable.Find(id)?.bonusType == bonusType
            ? Math.Min(manager.lvl, Define.MGR_TICKET_EXPS.Length) : 0;

    /// <summary>There is somebody whom a lottery could still bring.</summary>
    public bool IsAnyMgrHirable() => FindCandidates().Count > 0;

    /// <summary>In the first map only those whose buildings stand can win.</summary>
    static List<int> FindCandidates() =>
    [
        .. TDManagerConfTable.dataList.Select(row => row.id)
            .Where(id => (WorldInfoMgr.data.mapData.curMapIndex != 0 || FarmMgr.S.GetAcitveBuilding(id) != null)
                && Managers.GetMgrData(id)?.IsLevelMax() != true),
    ];

    /// <summary>Draws managers; answers the tickets of each.</summary>
    /// <param name="rewardInfo">"10;6,6;4,4,4": ten tickets for a single winner, six for each of two, four for each of three.</param>
    public Dictionary<int, int> HireMgr(string? rewardInfo)
    {
        Dictionary<int, int> winners = [];
        if (string.IsNullOrEmpty(rewardInfo))
            return winners;
        var candidates = FindCandidates();
        var prizes = FindPrizes(rewardInfo, candidates.Count);
        foreach (var tickets in prizes)
        {
            var drawn = RandomHelper.Range(0, candidates.Count);
            Managers.AddMgrTickets(candidates[drawn], tickets);
            winners.Add(candidates[drawn], tickets);
            candidates.RemoveAt(drawn);
        }
        if (winners.Count == 0)
            return winners;
        EventSystem.S.Send(EventID.OnMgrHire, winners);
        SendRewardEvt(rewardInfo);
        return winners;
    }

    public void SendRewardEvt(string rewardInfo) =>
        GameReports.Send(Define.EVENT_HIRE_MGR, "hire mgr error:", ("p_reward_info", rewardInfo),
            ("p_current_gem", PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem)));

    /// <summary>For as many winners as there can be. A group that does not say what each of them gets is passed over.</summary>
    static int[] FindPrizes(string rewardInfo, int candidates)
    {
        var groups = rewardInfo.Split(';');
        for (var winners = Math.Min(candidates, groups.Length); winners > 0; winners--)
        {
            var tickets = Helper.String2IntArray(groups[winners - 1], ",").Take(winners).ToArray();
            if (tickets.Length == winners && tickets.All(count => count > 0))
                return tickets;
            Log.w($"{rewardInfo} does not say what {winners} managers get");
        }
        return [];
    }
}
