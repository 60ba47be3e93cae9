/*
 * Fills one entry of the ranking prizes from its table row, leaving gem and chest to a reward item
 * each.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>What some places of the ranking are paid.</summary>
public class BattleRankRewardItem : SceneComponent
{
    [Authored] public Label m_TxtRank = null!;
    [Authored] public BattleRewardItem m_RewardGem = null!, m_RewardChest = null!;

    public void SetRewardItem(TDBattleRankRewardConf prize)
    {
        // Shown as the table has it.
        m_TxtRank.Text = prize.rank;
        m_RewardGem.SetInfo(prize.rewardGem);
        m_RewardChest.SetInfo(prize.rewardChest);
    }
}
