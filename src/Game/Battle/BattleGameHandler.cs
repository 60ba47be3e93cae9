/*
 * Runs a duel from loading to payment, driven by DoTick and by events. DoInit loads the ground,
 * then trees and lumberjacks are put on it; once four are counted, the panels open and the
 * player's confirmation starts the turns. A turn is a loop: the timer runs out, a role acts, its
 * hit damages its own tree, and its end sets the timer again. A felled tree leads to GameOver and,
 * after a pause, to Settle. DoClean has to follow DoInit, to drop the events and the objects.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Passed through in this order; the event handlers and DoTick act only in the states meant for
/// them.
/// </summary>
public enum BattleGameState { None, Wating, Loaded, Started, Over, Clean }

/// <summary>One duel: two lumberjacks, each at a tree of his own, act in turns. Whoever fells his tree first wins.</summary>
public sealed class BattleGameHandler
{
    /// <summary>Two trees, two lumberjacks.</summary>
    const int m_TotalLoadPhase = 4;
    const int TreeKinds = 9;
    const float FirstSeconds = 1, NextSeconds = 0.02f, SettleSeconds = 3;

    static readonly Vector3 place = new(-502.6f, 498.4f, -493.3f), tilt = new(-17, 120, 0);

    TDBattleLevelConf? m_CurLevelConf;
    /// <summary>
    /// m_LoadPhase counts trees in Plant and lumberjacks by their loaded event.
    /// </summary>
    int m_LoadPhase, m_Round, m_LastActionRoleId;
    /// <summary>
    /// At 0 or below no wait is running, and DoTick leaves the duel alone.
    /// </summary>
    float m_TickTimer;
    bool m_PlayerWin;
    SceneObject? m_ObjBattleGround;
    BattleRoleCtrller? m_Player, m_Oppo;
    BattleTreeCtrller? m_PlayerTree, m_OppoTree;

    public BattleGameState gameState { get; private set; }

    /// <summary>The player is on his way back.</summary>
    public bool isLeft { get; set; }

    public void DoInit()
    {
        // Kept for the whole duel, since a win raises battleLvl before the reward is paid.
        m_CurLevelConf = TDBattleLevelConfTable.GetData(BattleInfoMgr.data.battleLvl);
        // Registered before anything loads, so that no loaded event is missed and the count can
        // reach four.
        EventSystem.S.Register(EventID.OnBattleRoleLoaded, OnBattleRoleLoaded);
        EventSystem.S.Register(EventID.OnBattleChopHit, OnRoleChopHit);
        EventSystem.S.Register(EventID.OnBattleRoleActioned, OnBattleRoleActioned);
        EventSystem.S.Register(EventID.OnBattleStartConfirm, OnBattleStartConfirm);
        if (m_CurLevelConf == null || LumberBattleMgr.S.renderConf == null)
            LumberBattleMgr.S.GiveUpDuel();
        else
            Load(GetBattleGroundObjName(m_CurLevelConf.sceneId), LoadBattleGround);
    }

    public static string GetBattleGroundObjName(int id) => $"Pre_BattleGround{id}";

    /// <summary>What arrives after the end of the duel goes at once.</summary>
    void Load(string name, Action<SceneObject> use) => AddressableResMgr.S.InstantiateAsync(name, (thing, _) =>
    {
        // Asked on arrival, not on request, because the player may have left in between.
        if (isLeft)
            thing?.Destroy();
        else if (thing != null)
            use(thing);
        else
            LumberBattleMgr.S.GiveUpDuel();
    });

    void LoadBattleGround(SceneObject ground)
    {
        m_ObjBattleGround = ground;
        ground.Add<AddressableGameObjectSelfCleaner>();
        (ground.Transform.Position, ground.Transform.Angles) = (place, tilt);
        GameCamMgr.S.SetCustomPos(place, 0);
        // Trees and lumberjacks become children of the ground, so they are requested only once it
        // is there.
        LoadBattleTrees();
        LoadBattlePlayers();
        gameState = BattleGameState.Wating;
    }

    void LoadBattleTrees()
    {
        // Drawn once for both, so the two trees are of the same kind.
        var name = $"Pre_BattleTree{RandomHelper.Range(1, TreeKinds + 1)}";
        Load(name, tree => m_PlayerTree = Plant(tree, new(-3, 0.1f, 3), 180));
        Load(name, tree => m_OppoTree = Plant(tree, new(3, 0.1f, 3), 0));
    }

    BattleTreeCtrller Plant(SceneObject thing, Vector3 at, float turn)
    {
        var tree = Put<BattleTreeCtrller>(thing, at, turn);
        tree.InitTreeData(m_CurLevelConf!.treeHp);
        m_LoadPhase++;
        return tree;
    }

    void LoadBattlePlayers()
    {
        var stage = m_CurLevelConf!;
        Load("Pre_ChopRole001", role =>
        {
            m_Player = Put<BattleRoleCtrller>(role, new(-4, 0.15f, 3.9f), 90);
            m_Player.SetDataPack(LumberBattleMgr.S.playerAttr);
        });
        Load("Pre_ChopRoleBase", role =>
        {
            m_Oppo = Put<BattleRoleCtrller>(role, new(4.2f, 0.15f, 2), 270);
            m_Oppo.SetDataPack(new()
            {
                str = stage.oppoStr, sta = stage.oppoSta, dex = stage.oppoDex,
                critRatio = stage.oppoCritRatio, recRatio = stage.oppoRecoverRatio, boostRatio = stage.oppoBoostRatio,
            });
        });
    }

    T Put<T>(SceneObject thing, Vector3 at, float turn) where T : SceneComponent
    {
        // The parent comes first, because the values below are relative to the ground.
        thing.Transform.SetParent(m_ObjBattleGround!.Transform, keepPlace: false);
        thing.Transform.LocalPosition = at;
        thing.Transform.LocalAngles = new(0, turn, 0);
        thing.Transform.LocalScale = Vector3.One;
        return thing.Get<T>()!;
    }

    void OnBattleRoleLoaded(int key, params object[] args) => m_LoadPhase++;

    public void DoTick(float deltaTime)
    {
        if (gameState == BattleGameState.Wating && m_LoadPhase >= m_TotalLoadPhase)
            Open();
        if (gameState is not (BattleGameState.Started or BattleGameState.Over) || m_TickTimer <= 0)
            return;
        // With 0.02 to wait and ticks of 0.016, the first leaves 0.004 and the second acts.
        m_TickTimer -= deltaTime;
        if (m_TickTimer > 0)
            return;
        if (gameState == BattleGameState.Started)
            JudgeNextAction();
        else
            Settle();
    }

    void Open()
    {
        gameState = BattleGameState.Loaded;
        EventSystem.S.Send(EventID.OnSceneLoaded);
        // The start panel is opened from the callback, so it comes after the gaming panel.
        UIMgr.S.OpenPanel(UIID.BattleGamingPanel, _ => UIMgr.S.OpenPanel(UIID.BattleStartPanel, m_CurLevelConf!));
    }

    /// <summary>Once: a second press would begin the duel anew.</summary>
    void OnBattleStartConfirm(int key, params object[] args)
    {
        if (gameState != BattleGameState.Loaded || isLeft)
            return;
        m_Round = 0;
        m_Player!.StartBattleState();
        m_Oppo!.StartBattleState();
        m_PlayerTree!.StartBattleState();
        m_OppoTree!.StartBattleState();
        gameState = BattleGameState.Started;
        m_TickTimer = FirstSeconds;
        AudioMgr.S.PlaySound(AudioID.AUDIO_BELL);
    }

    /// <summary>The faster one begins, then they take turns.</summary>
    void JudgeNextAction()
    {
        // Only a strictly faster opponent begins: at equal speed the player does. Afterwards it is
        // the opponent's turn exactly when the player acted last.
        var isOpponent = m_Round == 0 ? m_Oppo!.speed > m_Player!.speed : m_LastActionRoleId == m_Player!.entityID;
        var actor = isOpponent ? m_Oppo! : m_Player;
        m_LastActionRoleId = actor.entityID;
        actor.DoAction();
    }

    void OnRoleChopHit(int key, params object[] args)
    {
        if (gameState != BattleGameState.Started || args.Length == 0)
            return;
        // Any id but the player's picks the opponent here; the check below then drops hits that
        // are not his either.
        var (role, tree) = args.Int(0) == m_Player!.entityID ? (m_Player, m_PlayerTree!) : (m_Oppo!, m_OppoTree!);
        if (role.entityID == args.Int(0) && tree.DoOnChop(role.CalcRoleDmg()))
            GameOver();
    }

    void OnBattleRoleActioned(int key, params object[] args)
    {
        // The winning stroke may still report its end after GameOver. Taking it would cut the
        // pause of 3 seconds to 0.02.
        if (gameState != BattleGameState.Started)
            return;
        m_TickTimer = NextSeconds;
        m_Round++;
    }

    void GameOver()
    {
        // Set first, so that further hits and finished actions no longer count.
        gameState = BattleGameState.Over;
        // A hit harms only the tree of the one who chops, so the player has won if his own tree is
        // down.
        m_PlayerWin = m_PlayerTree!.treeHp <= 0;
        m_Player!.DoOverAction(m_PlayerWin);
        m_Oppo!.DoOverAction(!m_PlayerWin);
        m_TickTimer = SettleSeconds;
        AudioMgr.S.PlaySound(AudioID.AUDIO_APPLAUSE);
        foreach (var guests in m_ObjBattleGround!.GetAllBelow<BattleCrowd>())
            guests.Cheer();
    }

    void Settle()
    {
        // DoTick does nothing in this state, so the reward is paid once.
        gameState = BattleGameState.Clean;
        if (m_PlayerWin)
        {
            BattleInfoMgr.data.GoNextLevel();
            // Pays for the duel just fought, not for the one that GoNextLevel moved on to.
            LumberBattleMgr.Pay(m_CurLevelConf!.rewardGem, m_CurLevelConf.rewardChest);
        }
        UIMgr.S.OpenPanel(UIID.BattleSettlePanel, m_PlayerWin, m_CurLevelConf!);
    }

    public void DoClean()
    {
        // Makes Load destroy whatever still arrives, as the ground it belongs on is about to go.
        isLeft = true;
        EventSystem.S.UnRegister(EventID.OnBattleRoleLoaded, OnBattleRoleLoaded);
        EventSystem.S.UnRegister(EventID.OnBattleChopHit, OnRoleChopHit);
        EventSystem.S.UnRegister(EventID.OnBattleRoleActioned, OnBattleRoleActioned);
        EventSystem.S.UnRegister(EventID.OnBattleStartConfirm, OnBattleStartConfirm);
        foreach (var role in (BattleRoleCtrller?[])[m_Player, m_Oppo])
        {
            // It goes with the next tick of all that lives, the ground now.
            role?.Transform.SetParent(null);
            EntityMonoBase.DestorySelf(role);
        }
        AddressableResMgr.S.ReleaseInstanceByGameObject(m_ObjBattleGround);
        m_ObjBattleGround = null;
        m_Player = null;
        m_PlayerTree = null;
        m_Oppo = null;
        m_OppoTree = null;
    }
}
