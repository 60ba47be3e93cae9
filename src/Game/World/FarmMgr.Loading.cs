using System;
using System.Collections;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What is being loaded.</summary>
public enum LoadPhase
{
    /// <summary>The land of the world. So it is also while another world takes its place.</summary>
    Land = -1,
    /// <summary>Its forests and buildings, and the ways between them.</summary>
    Details,
    /// <summary>What is shown again and again: goods, tags, arrows.</summary>
    Items,
    Player,
    Managers,
    FirstMoment,
    Running,
}

public sealed partial class FarmMgr
{
    internal static string LoadFailed => TDLanguageTable.Get("World_Damaged");
    const string WorldScene = "World";
    const float RetrySeconds = 3, MostGroundSeconds = 1;

    LoadPhase m_LoadPhase;

    /// <summary>Loads the first world. Once, when the tables and the first panels are there.</summary>
    public void Init()
    {
        // The world comes last: what its old saves have reached opens features in the other records.
        _ = new RailwayInfoMgr();
        _ = new WorldInfoMgr();
        ResetOfflineClocks();
        EventSystem.S.Register(EngineEventID.OnDateUpdate, OnDateUpdate);
        PathFindMgr.S.Init();
        GamePoolMgr.S.Init();
        LumberBattleMgr.S.Init();
        RailwayMgr.S.Init();
        m_LoadPhase = LoadPhase.Land;
        CheckPreloadPahase();
        GameReports.Send("p_sys_lang", ("lang", App.Device.Language));
        Maps.mapStarData.GetCurMapStarData().CheckFunctionUnlock();
    }

    static void OnDateUpdate(int key, params object[] args)
    {
        WorldInfoMgr.data.ResetDailyData();
        BattleInfoMgr.data?.ResetDailyData();
    }

    void CheckPreloadPahase()
    {
        EventSystem.S.Send(EventID.OnLoadPhaseUpdated, (int)m_LoadPhase);
        switch (m_LoadPhase)
        {
            case LoadPhase.Land:
                StartRoutine(Phase(LoadFirstWorld()));
                break;
            case LoadPhase.Details:
                StartRoutine(Phase(LoadDetails(LogoPanel.UpdateProgress)));
                break;
            case LoadPhase.Items:
                StartRoutine(Phase(PreloadGameItems()));
                break;
            case LoadPhase.Player:
                StartRoutine(Phase(LoadPlayerAsync()));
                break;
        }
    }

    /// <summary>They follow each other up to the player; the last ones come with the next frames.</summary>
    IEnumerator Phase(IEnumerator steps)
    {
        yield return steps;
        m_LoadPhase++;
        if (m_LoadPhase <= LoadPhase.Player)
            CheckPreloadPahase();
    }

    IEnumerator LoadFirstWorld()
    {
        yield return LoadScene(WorldScene);
        // The game always starts in a normal world.
        if (Maps.curMapIndex == MapData.FurnitureWorld)
        {
            // Who was still on his way there has left it long before.
            if (!Preferences.Has(LeftTown))
                Stamp(LeftTown);
            Maps.ResetToNormalMap();
            PackMgr.S.DealPlayerData(MapData.FurnitureWorld);
        }
        PlayMusic();
        yield return LoadWorldAsync(0);
    }

    IEnumerator LoadScene(string name)
    {
        for (Scene? scene = null; scene == null;)
        {
            var operation = AddressableResMgr.S.LoadSceneAsync(name, null, LoadMode.Additive);
            yield return Wait.For(() => operation.IsDone);
            scene = operation.Result as Scene;
            if (scene == null)
                yield return TellFailure();
            else
                Scenes.SetActive(scene);
        }
    }

    /// <summary>The player reads what happened; then there is another try.</summary>
    static Wait TellFailure()
    {
        FloatMessage.S.ShowMsg(LoadFailed);
        return Wait.RealSeconds(RetrySeconds);
    }

    /// <summary>The land of the current map with what always stands there. If it cannot be loaded, another map takes its place.</summary>
    IEnumerator LoadWorldAsync(int otherMap)
    {
        for (m_TrsWorldRoot = null; m_TrsWorldRoot == null;)
        {
            var (name, tellLoading) = WorldOf(Maps.curMapIndex);
            var operation = AddressableResMgr.S.InstantiateAsync(name, (world, _) => world?.Add<AddressableGameObjectSelfCleaner>());
            yield return null;
            LogoPanel.UpdateProgress(operation.Progress);
            EventSystem.S.Send(tellLoading);
            yield return Wait.For(() => operation.IsDone);
            m_TrsWorldRoot = operation.IsSuccess ? Scenes.FindTagged("World")?.Transform : null;
            if (m_TrsWorldRoot != null)
                break;
            yield return TellFailure();
            // If that one is damaged too, any other will do.
            if (Maps.curMapIndex == otherMap)
                otherMap = (otherMap + 1) % 3;
            GoTo(otherMap);
        }
    }

    static (string Name, EventID TellLoading) WorldOf(int map) => map switch
    {
        1 => ("DemoWorld2", EventID.OnWorldLoaded),
        2 => ("DemoWorld3", EventID.OnWorldLoaded),
        MapData.FurnitureWorld => ("FurnitureWorld", EventID.OnFurnitureWorldLoaded),
        _ => ("DemoWorld", EventID.OnWorldLoaded),
    };

    /// <summary>Forests and buildings, and then the ways between them. The furniture town has all of its own already.</summary>
    IEnumerator LoadDetails(Action<float>? progress)
    {
        var isThere = false;
        if (m_TrsWorldRoot!.Object.Get<WorldAsyncLoadCtrller>() is { } loader)
        {
            loader.StartLoad(progress, () => isThere = true);
            yield return Wait.For(() => isThere);
        }
        else
            yield return PathFindMgr.S.AsyncScanWorld(progress, 1);
        TrafficMgr.S.RestructureSystem();
    }

    /// <summary>When the curtain opens, the buildings are not to stand on bare land. A slow computer is not waited for long.</summary>
    Wait PaintedGround()
    {
        var (ground, latest) = (m_TrsWorldRoot?.Object.GetBelow<IWorldGround>(), Clock.RealNow + MostGroundSeconds);
        return Wait.For(() => ground is not { IsPainted: false } || Clock.RealNow > latest);
    }

    IEnumerator PreloadGameItems()
    {
        LoadItemRes();
        yield return Wait.For(() => m_PreloadedCount >= m_TotalPreloadCount);
    }

    IEnumerator LoadPlayerAsync()
    {
        for (m_Player = null; m_Player == null;)
        {
            var operation =
                AddressableResMgr.S.InstantiateAsync("Pre_Role001", (person, _) => person?.Add<AddressableGameObjectSelfCleaner>());
            yield return null;
            LogoPanel.UpdateProgress(operation.Progress);
            yield return Wait.For(() => operation.IsDone);
            m_Player = (operation.Result as SceneObject)?.Get<PlayerCtrller>();
            if (m_Player == null)
                yield return TellFailure();
        }
        PutPlayer(m_Player);
    }

    /// <summary>The world's file names its places.</summary>
    Vector3? PlaceOf(string name) => m_TrsWorldRoot?.Find(name)?.Position;

    void PutPlayer(PlayerCtrller player)
    {
        player.Transform.Position = placeToReturnTo ?? PlaceOf("PlayerStart") ?? player.Transform.Position;
        placeToReturnTo = null;
        player.Transform.LocalAngles = new(0, 90, 0);
        player.Register(false);
        GameCamMgr.S.SetDefaultTarget(player.Transform);
        if (WorldInfoMgr.data.packData.CheckPlayerPackState())
            PackMgr.S.AddPlayerItem(PackMgr.FirstCoins, ItemTypeEnum.Coin);
    }

    protected override void OnFrame()
    {
        if (isAwayDigging)
            CountDigging();
        switch (m_LoadPhase)
        {
            case LoadPhase.Managers:
                StartManagers();
                m_LoadPhase++;
                break;
            case LoadPhase.FirstMoment:
                Begin();
                m_LoadPhase++;
                break;
            case LoadPhase.Running:
                TickWorld(Clock.Delta);
                break;
        }
    }

    void TickWorld(float deltaTime)
    {
        EntityMgr.S.Tick(deltaTime);
        HometownMgr.S.Tick(deltaTime);
        // What the train clears away is paid by the prices of this world, which are the first to go.
        if (m_GameMode != RavazeRoveZide.Furniture && !isSwitching)
            RailwayMgr.S.Tick(deltaTime);
        CustomerMgr.S.Tick(deltaTime);
    }

    void StartManagers()
    {
        EventSystem.S.Send(EventID.OnLoadPhaseUpdated, (int)m_LoadPhase);
        // What fails here must not keep the others from starting.
        foreach (var start in (Action[])
        [
            EmployeeMgr.S.CheckResearchOpen, LoadBuildings, HometownMgr.S.Init,
            FarmGuideMgr.S.Init, ShowBottomBar, VehicleMgr.S.Init, BonusMgr.S.Init, TaskMgr.S.Init,
            PromotionMgr.S.Init, ResearchMgr.S.Init, CheckOfflineReward,
        ])
            Guard.Run(start);
    }

    void ShowBottomBar()
    {
        // Under the logo nobody needs it. After a visit to the digging ground it still hides the world.
        if (!isSwitching)
            UIMgr.S.ClosePanelAsUIID(UIID.CrossPanel);
        UIMgr.S.OpenPanel(UIID.BottomBarPanel);
    }

    internal static int CurrentMusic => MusicOf(Maps.curMapIndex);

    internal static int MusicOf(int map) => map switch
    {
        1 => GameplayMgr.SecondWorldMusic,
        2 => GameplayMgr.ThirdWorldMusic,
        MapData.FurnitureWorld => GameplayMgr.TownMusic,
        _ => GameplayMgr.FirstWorldMusic,
    };

    internal static void PlayMusic() => GameplayMgr.S.PlayBGM(CurrentMusic, 1);

    void Begin()
    {
        EntityMgr.S.Tick(Clock.Delta);
        PlayMusic();
        foreach (var start in (Action[])[GameMgr.S.StartGuide, () => EventSystem.S.Send(EventID.OnFirstPlayGame),
            GameEvtMgr.S.Init, InitMapExp, BonusMgr.S.CheckBikeState])
            Guard.Run(start);
        EventSystem.S.Send(EventID.OnHideLogoPanel);
    }
}
