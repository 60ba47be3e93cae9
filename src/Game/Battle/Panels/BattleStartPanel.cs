/*
 * Announces the next stage with its reward and lets the player accept or decline. Accepting only
 * sends OnBattleStartConfirm and hides the panel, so the duel itself is up to the listeners; going
 * back cancels the battle as well.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The poster of the next duel. Argument: its stage.</summary>
public class BattleStartPanel : FeaturePanel
{
    [Authored] public Button m_BtnStart = null!;
    [Authored] public Label m_TxtLevel = null!;
    [Authored] public BattleRewardItem m_ItemGem = null!, m_ItemChest = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnStart.Clicked.Add(OnClickStart);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        // Without a stage as the first argument the labels keep their former content.
        if (args.FirstOrDefault() is not TDBattleLevelConf stage)
            return;
        m_TxtLevel.Text = $"{TDLanguageTable.Get("Text_BattleColStage")} {stage.id}";
        m_ItemGem.ShowIfAny(stage.rewardGem);
        m_ItemChest.ShowIfAny(stage.rewardChest);
    }

    void OnClickStart()
    {
        // Clicks while the panel is leaving must not confirm again.
        if (isLeaving)
            return;
        EventSystem.S.Send(EventID.OnBattleStartConfirm);
        HideSelfWithAnim();
    }

    protected override void GoBack()
    {
        HideSelfWithAnim();
        LumberBattleMgr.S.CancelBattle();
    }
}
