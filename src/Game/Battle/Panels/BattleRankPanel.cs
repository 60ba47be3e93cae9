using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The best choppers, the player among them, and the prizes of the day and of the week.</summary>
public class BattleRankPanel : FeaturePanel
{
    const int Day = 0, Week = 1;

    [Authored] public Button m_BtnListWeek = null!, m_BtnListDay = null!, m_BtnRewardWeek = null!, m_BtnRewardDay = null!;
    [Authored] public BattleRankItem m_ItemPlayer = null!;
    [Authored] public USimpleListView m_ListView = null!;

    List<BattleRankInfoPack> m_LstRanks = [];

    /// <summary>Of each period one button is shown: that for the list of prizes, or that for the prize which waits.</summary>
    (int Type, Button List, Button Reward)[] Periods => [(Day, m_BtnListDay, m_BtnRewardDay), (Week, m_BtnListWeek, m_BtnRewardWeek)];

    protected override void OnUIInit()
    {
        base.OnUIInit();
        foreach (var (type, list, reward) in Periods)
        {
            list.Clicked.Add(() => UIMgr.S.OpenPanel(UIID.BattleRankRewardPanel, type));
            reward.Clicked.Add(() => LumberBattleMgr.S.CheckBattleRankReward(type));
        }
        m_ListView.SetCellRenderer((cell, i) => Show(cell.Object.Get<BattleRankItem>()!, i + 1, m_LstRanks[i]));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnBattleRankUpdate, (_, _) => CheckButtonState());
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        CheckButtonState();
        var data = BattleInfoMgr.data;
        var you = TDLanguageTable.Get("Text_BattleYou");
        var player = new BattleRankInfoPack { usrName = you, lvl = data.playerLvl, battleLvl = data.battleLvl };
        var rank = LumberBattleMgr.S.GetPlayerRank();
        m_LstRanks = [.. LumberBattleMgr.S.GetRankLst()];
        if (rank > 0)
            m_LstRanks.Insert(rank - 1, player);
        Show(m_ItemPlayer, rank, player);
        // In the last place his own row, right below, is enough.
        m_ListView.SetDataCount(Math.Min(Define.BATTLE_RANK_MAX_COUNT - (rank == Define.BATTLE_RANK_MAX_COUNT ? 1 : 0), m_LstRanks.Count));
        // The list counts from its lower end.
        m_ListView.Jump2Index(rank > 0 ? Define.BATTLE_RANK_MAX_COUNT - rank : 0);
    }

    void Show(BattleRankItem row, int rank, BattleRankInfoPack user) =>
        row.SetUserInfo(this, rank, user.usrName, user.lvl, user.battleLvl);

    void CheckButtonState()
    {
        foreach (var (type, list, reward) in Periods)
        {
            var isReady = LumberBattleMgr.S.IsRankRewardReady(type);
            list.Object.SetActive(!isReady);
            reward.Object.SetActive(isReady);
        }
    }
}
