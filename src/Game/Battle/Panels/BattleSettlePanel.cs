/*
 * Shows how a duel ended and can pay the stage's reward once more for an ad. OnPanelOpen stores
 * the result and the stage, which GetDouble and GoBack read later; m_Double records that the extra
 * share was paid. GoBack shows the prize of a win and starts the hiding, and the battle is
 * cancelled only when the hiding has ended.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How a duel ended, and what it paid. Arguments: whether the player won, and the stage.</summary>
public class BattleSettlePanel : AdOfferPanel
{
    [Authored] public SceneObject m_ObjRootWin = null!, m_ObjRootLose = null!;
    [Authored] public BattleRewardItem m_ItemGem = null!, m_ItemChest = null!;
    [Authored] public Button m_BtnDouble = null!;
    [Authored] public Label m_TxtDouble = null!;

    TDBattleLevelConf? m_LevelConf;
    bool m_Double, m_Win;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnDouble.Clicked.Add(OnClickDouble);
        m_TxtDouble.Text = "(ad)" + TDLanguageTable.Get("Task_double");
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args is not [bool hasWon, TDBattleLevelConf stage])
            return;
        (m_Double, m_Win, m_LevelConf) = (false, hasWon, stage);
        m_ObjRootWin.SetActive(m_Win);
        m_ObjRootLose.SetActive(!m_Win);
        m_BtnDouble.Object.SetActive(stage.rewardDouble > 0);
        m_ItemGem.ShowIfAny(stage.rewardGem);
        m_ItemChest.ShowIfAny(stage.rewardChest);
        AudioMgr.S.PlaySound(m_Win ? AudioID.AUDIO_WIN : AudioID.AUDIO_FAIL);
    }

    void OnClickDouble()
    {
        if (!m_Double && !isLeaving)
            PlayAd("DoubleReward", GetDouble);
    }

    void GetDouble()
    {
        // The stage may be gone when the ad reports back, since OnClose drops it; m_Double keeps
        // the extra share from being paid twice.
        if (m_LevelConf == null || m_Double)
            return;
        // Set before leaving, because GoBack reads it for the amount shown: 20 gems become 40.
        m_Double = true;
        LumberBattleMgr.Pay(m_LevelConf.rewardGem, m_LevelConf.rewardChest);
        Leave();
    }

    protected override void GoBack()
    {
        var times = m_Double ? 2 : 1;
        if (m_LevelConf != null && m_Win)
            WorldTopUIPanel.S.ShowBattlePrize(m_BtnClose!, m_LevelConf.rewardGem * times, m_LevelConf.rewardChest * times);
        HideSelfWithAnim();
    }

    protected override void OnPanelHideComplete()
    {
        base.OnPanelHideComplete();
        LumberBattleMgr.S.CancelBattle();
    }

    protected override void OnClose()
    {
        base.OnClose();
        m_LevelConf = null;
    }
}
