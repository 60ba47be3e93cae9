using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

// The player's place among fifty choppers, and its prizes.
public sealed partial class LumberBattleMgr
{
    List<BattleRankInfoPack>? m_LstFakeUsers;

    /// <summary>The others, the best one first.</summary>
    public List<BattleRankInfoPack> GetRankLst()
    {
        if (m_LstFakeUsers == null)
        {
            m_LstFakeUsers = TDBattleRankLstConfTable.dataList.ConvertAll(
                row => new BattleRankInfoPack { usrName = row.nickname, lvl = row.level, battleLvl = row.stage });
            m_LstFakeUsers.Sort((one, other) => other.battleLvl.CompareTo(one.battleLvl));
        }
        return m_LstFakeUsers;
    }

    /// <summary>From 1, ahead of those who have come as far; -1 if all others are better.</summary>
    public int GetPlayerRank() => GetRankLst().FindIndex(other => other.battleLvl <= Data.battleLvl) is >= 0 and var place ? place + 1 : -1;

    /// <param name="type">0 for the prize of the day, 1 for that of the week.</param>
    public bool IsRankRewardReady(int type) => type == 0 ? Data.CheckPassDay() : Data.CheckPassWeek();

    /// <summary>Pays the prize, once a day or once a week, and shows it.</summary>
    public void CheckBattleRankReward(int type)
    {
        if (!IsRankRewardReady(type) || FindPrize(type, GetPlayerRank()) is not { } prize)
            return;
        if (type == 0)
            Data.RecordPassDay();
        else
            Data.RecordPassWeek();
        Pay(prize.rewardGem, prize.rewardChest);
        UIMgr.S.OpenPanel(UIID.BattleRankGetRewardPanel, prize);
    }

    static TDBattleRankRewardConf? FindPrize(int type, int rank)
    {
        var prizes = TDBattleRankRewardConfTable.GetTypeRewards(type);
        return prizes?.Find(prize => rank >= prize.minRank && (prize.maxRank <= 0 || rank <= prize.maxRank)) ?? prizes?[^1];
    }

    /// <summary>Gems and chests, saved in one moment.</summary>
    internal static void Pay(int gems, int chests)
    {
        if (gems > 0)
            PackMgr.S.AddPlayerItem(gems, ItemTypeEnum.Gem);
        Chests.AddChestCount(chests);
        Rewards.Keep();
    }
}
