/*
 * Shows one line of the prize list, the places as ready text beside their gems and chests, and is
 * filled by the cell renderer of BattleRankRewardPanel.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>What some places of the ranking are paid.</summary>
public class BattleRankRewardItem : SceneComponent
{
    [Authored] public Label m_TxtRank = null!;
    [Authored] public BattleRewardItem m_RewardGem = null!, m_RewardChest = null!;

    public void SetRewardItem(string rankInfo, int gem, int chest)
    {
        m_TxtRank.Text = rankInfo;
        m_RewardGem.SetInfo(gem);
        m_RewardChest.SetInfo(chest);
    }
}
