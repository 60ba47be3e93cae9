/*
 * Presents the gems and chests of a ranking prize handed over on opening, and on the way back lets
 * them fly from the back button. Nothing is paid here, so opening it does not change what the
 * player owns.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows a prize of the ranking, which has been paid. Argument: the prize.</summary>
public class BattleRankGetRewardPanel : FeaturePanel
{
    [Authored] public BattleRewardItem m_ItemGem = null!, m_ItemChest = null!;

    TDBattleRankRewardConf? m_RewardConf;

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_RewardConf = args.FirstOrDefault() as TDBattleRankRewardConf;
        // Without a valid argument both amounts are 0, and GoBack then just closes the window.
        m_ItemGem.ShowIfAny(m_RewardConf?.rewardGem ?? 0);
        m_ItemChest.ShowIfAny(m_RewardConf?.rewardChest ?? 0);
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PRIZE);
    }

    protected override void GoBack()
    {
        if (m_RewardConf != null)
            WorldTopUIPanel.S.ShowBattlePrize(m_BtnBack!, m_RewardConf.rewardGem, m_RewardConf.rewardChest);
        HideSelfWithAnim();
    }
}
