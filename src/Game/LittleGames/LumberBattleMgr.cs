using Tolvane;

namespace Quillmar.Game;

/// <summary>The way into the chopping duels, and what the player brings to them.</summary>
public sealed partial class LumberBattleMgr : TMonoSingleton<LumberBattleMgr>
{
    public void Init() { }

    public bool IsEntranceUnlock() => BotToggleHelper.GetFunctionUnlock(FunctionType.Battle);

    /// <summary>To the home of the battles.</summary>
    public void EnterBattle()
    {
        UIMgr.S.ClosePanelAsUIID(UIID.GamingPanel);
        UIMgr.S.OpenPanel(UIID.BattleInventoryPanel);
    }

    /// <summary>Sums up what the player wears.</summary>
    public void LoadPlayerAttr() { }
}
