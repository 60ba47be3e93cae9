using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The lumber battle: the way to its home and into the duels, and what the player brings to them.</summary>
public sealed partial class LumberBattleMgr : TMonoSingleton<LumberBattleMgr>
{
    const float CurtainSeconds = 1;

    readonly BattleAttrPack m_PlayerAttr = new();
    BattleGameHandler? m_GameHandler;

    /// <summary>None as long as nobody can fight.</summary>
    public BattleRenderSO? renderConf { get; private set; }

    /// <summary>The sum of everything that the player wears.</summary>
    public BattleAttrPack playerAttr
    {
        get
        {
            LoadPlayerAttr();
            return m_PlayerAttr;
        }
    }

    /// <summary>Over if there is no duel.</summary>
    public BattleGameState GameState => m_GameHandler?.gameState ?? BattleGameState.Over;

    static BattleData Data => BattleInfoMgr.data;
    static BattleChestData Chests => Data.chestData;

    public void Init()
    {
        _ = new BattleInfoMgr();
        // Better chests are news wherever the player is.
        Timer.S.Post2Really(static _ => Chests.CheckUpgradeState(), 1, -1);
        AddressableResMgr.S.LoadAssetAsyncByName<BattleRenderSO>("BattleRenderSO", (conf, _) => renderConf = conf);
    }

    protected override void OnFrame() => m_GameHandler?.DoTick(Clock.Delta);

    public bool IsEntranceUnlock() => BotToggleHelper.GetFunctionUnlock(FunctionType.Battle);

    public void LoadPlayerAttr() => Data.GetPlayerAttr(m_PlayerAttr);

    /// <summary>To the home of the battles, which takes the place of the display.</summary>
    public void EnterBattle() => UIMgr.S.OpenPanel(UIID.BattleInventoryPanel);

    /// <summary>Into the next duel. It comes behind the curtain.</summary>
    public void LoadBattleGround()
    {
        if (m_GameHandler != null)
            return;
        m_GameHandler = new();
        Travel(GameplayMgr.BattleMusic, () =>
        {
            ShowTabs(false);
            UIMgr.S.ClosePanelAsUIID(UIID.BattleInventoryPanel);
            GameplayMgr.S.PlayBGM(GameplayMgr.BattleMusic, 1);
            m_GameHandler.DoInit();
        });
        GameReports.Send(Define.EVT_ENTER_LUMBER_BATTLE);
    }

    /// <summary>Something of the duel is missing: the player finds himself where he came from.</summary>
    internal void GiveUpDuel()
    {
        FloatMessage.S.ShowMsg(FarmMgr.LoadFailed);
        Leave();
    }

    /// <summary>Back to the home of the battles, from any moment of a duel.</summary>
    public void CancelBattle()
    {
        if (m_GameHandler is { isLeft: false })
        {
            m_GameHandler.isLeft = true;
            Travel(FarmMgr.CurrentMusic, Leave);
        }
    }

    static void Travel(int music, Action arrive)
    {
        GameplayMgr.S.EndBGM(music);
        UIMgr.S.OpenTopPanel(UIID.CrossPanel, null, arrive);
    }

    static void ShowTabs(bool areShown) => (UIMgr.S.FindPanel(UIID.BottomBarPanel) as BottomBarPanel)?.ShowAll(areShown);

    void Leave()
    {
        m_GameHandler?.DoClean();
        m_GameHandler = null;
        foreach (var panel in (UIID[])[UIID.BattleStartPanel, UIID.BattleSettlePanel, UIID.BattleGamingPanel])
            UIMgr.S.ClosePanelAsUIID(panel);
        UIMgr.S.OpenPanel(UIID.BattleInventoryPanel);
        ShowTabs(true);
        GameCamMgr.S.SetDefaultTarget(null);
        FarmMgr.PlayMusic();
        FarmMgr.S.CallWithDelay(() => EventSystem.S.Send(EventID.OnSceneLoaded), CurtainSeconds);
    }
}
