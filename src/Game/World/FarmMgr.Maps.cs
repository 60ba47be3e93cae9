using System;
using System.Collections;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    /// <summary>The preference that remembers the first journey to the furniture town.</summary>
    public const string FurnitureVisited = "furnituretiyanka";

    /// <summary>One world goes and the next comes: nobody may ask for a third.</summary>
    public bool isSwitching { get; private set; }

    /// <summary>The map to return to if the next one cannot be loaded, and the normal map that was played last then.</summary>
    (int Map, int Normal) before;

    /// <summary>Grows with each world: what was asked for in one does not belong into the next.</summary>
    public int worldCount { get; private set; }

    bool IsBusy => isSwitching || m_LoadPhase < LoadPhase.Running;

    /// <summary>Leaves for another map, or for the furniture town.</summary>
    public void LoadMap(int index)
    {
        // The hometown, even if it is still loading, needs the same curtain.
        if (index == Maps.curMapIndex || IsBusy || UIMgr.S.IsPanelWanted(UIID.HometownPanel))
            return;
        before = (Maps.curMapIndex, Maps.GetLastNormalMapIndex());
        FarmGuideMgr.S.HideAllArrow();
        UIMgr.S.ClosePanelAsUIID(UIID.GuideWordPanel);
        if (index == MapData.FurnitureWorld)
            LoadFurniture();
        else
            LoadWorld(index);
        Maps.SetTargetMapIndex(index);
        EventSystem.S.Send(EventID.OnMapBtnClick, index);
    }

    public void LoadWorld(int index)
    {
        Stamp(LeftWorld(Maps.curMapIndex));
        Leave(SwitchWorld(), MusicOf(index));
    }

    public void LoadFurniture()
    {
        if (!Preferences.Has(FurnitureVisited))
            Preferences.Set(FurnitureVisited, "1");
        Stamp(LeftWorld(Maps.curMapIndex));
        Leave(SwitchWorld(), MusicOf(MapData.FurnitureWorld));
    }

    /// <summary>The steps begin when the curtain has closed.</summary>
    void Leave(IEnumerator steps, int nextMusic)
    {
        isSwitching = true;
        GuideMgr.S.isPaused = true;
        GameplayMgr.S.EndBGM(nextMusic);
        UIMgr.S.OpenTopPanel(UIID.CrossPanel, null, (Action)(() => StartRoutine(steps)));
    }

    /// <summary>Behind the curtain, from the first sign of leaving to the first moment in the new world.</summary>
    IEnumerator SwitchWorld()
    {
        // Had the page of worlds closed before the curtain, the old world would flash up.
        EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Stage);
        RailwayMgr.S.PauseMine();
        // What he carries stays here.
        WorldNormalUIPanel.S.HideMaxHint();
        yield return EndWorld(forgetsFigures: false);
        yield return null;
        // Not before the old world has ended: the player may quit behind the curtain, and begins there again.
        Maps.SetCurPlayingMap();
        if (Maps.curMapIndex != MapData.FurnitureWorld)
            Maps.SetLastPlayNormalMapIndex(-1);
        PackMgr.S.DealPlayerData(before.Map);
        yield return Wait.Seconds(0.1f);
        yield return LoadWorldAsync(before.Map);
        yield return Wait.Seconds(0.1f);
        yield return LoadDetails(null);
        yield return LoadPlayerAsync();
        LoadBuildings();
        var isTown = Maps.curMapIndex == MapData.FurnitureWorld;
        (UIMgr.S.FindPanel(UIID.BottomBarPanel) as BottomBarPanel)?.ShowAll(!isTown);
        // The counters read their amounts again.
        if (isTown)
            EventSystem.S.Send(EventID.OnPackItemStack, Define.PLAYER_ROLE_ID, ItemTypeEnum.Crystal, 0L);
        EventSystem.S.Send(EventID.OnPackItemStack, Define.PLAYER_ROLE_ID, ItemTypeEnum.Coin, 0L);
        yield return Wait.Seconds(0.1f);
        LoadCurExp();
        yield return Wait.Seconds(0.1f);
        isSwitching = false;
        PlayMusic();
        if (isTown)
        {
            EnterTown();
            yield return Wait.Seconds(0.1f);
            EventSystem.S.Send(EventID.OnFurnitureLoadFinish);
        }
        else
            EnterMap();
    }

    void EnterMap()
    {
        gameMode = RavazeRoveZide.Normal;
        m_LoadPhase = LoadPhase.Running;
        EntityMgr.S.Tick(Clock.Delta);
        BonusMgr.S.CheckBikeState();
        RailwayMgr.S.ResumeMine();
        RailwayMgr.S.ReloadMgrs();
        EventSystem.S.Send(EventID.OnSceneLoaded);
        ReportNewWorld();
        CheckFurnitureCauseOffline();
        GameMgr.S.StartGuide();
    }

    void EnterTown()
    {
        m_LoadPhase = LoadPhase.Running;
        EntityMgr.S.Tick(Clock.Delta);
        CustomerMgr.S.Init();
        AudioMgr.S.PlaySound3D(AudioID.BGM_STREET, player?.Object, loop: true);
        EventSystem.S.Send(EventID.OnSceneLoaded);
        ReportNewWorld();
        gameMode = RavazeRoveZide.Furniture;
        CheckFurnitureOfflineReward();
        GameMgr.S.StartGuide();
    }

    static void ReportNewWorld() => GameReports.Send(Define.EVENT_ENTER_NEW_WORLD);

    /// <summary>The map could not be loaded.</summary>
    void GoTo(int map)
    {
        if (map == Maps.curMapIndex)
            return;
        var left = Maps.curMapIndex;
        Maps.SetTargetMapIndex(map);
        Maps.SetCurPlayingMap();
        Maps.SetLastPlayNormalMapIndex(map == MapData.FurnitureWorld ? before.Normal : map);
        PackMgr.S.DealPlayerData(left);
    }

    /// <summary>They speak of the world that ends, and their coins belong into its purse.</summary>
    static void CloseWindows() => UIMgr.S.FindPanels<DialogPanel>().ForEach(UIMgr.S.ClosePanel);

    /// <summary>Step by step, so that everybody can take his leave. Nothing of the world is left at the end.</summary>
    IEnumerator EndWorld(bool forgetsFigures)
    {
        yield return Wait.Seconds(0.2f);
        if (player is { } person)
            // Away from all areas that react to the player.
            person.Transform.Position = PlaceOf("ParkingPoint") ?? person.Transform.Position;
        yield return Wait.Seconds(0.2f);
        worldCount++;
        EntityMgr.S.CleanEntities();
        yield return Wait.Seconds(0.2f);
        VehicleMgr.S.CleanVehicles();
        EmployeeMgr.S.CleanEmployeeCache(forgetsFigures);
        CustomerMgr.S.CleanCache();
        CleanBuildingCache();
        CleanForestCache();
        BonusMgr.S.CleanBox();
        PlayerInfoMgr.data.bonusData.ResetBonusTimeByOvertime();
        yield return Wait.Seconds(0.3f);
        CloseWindows();
        Rewards.PayLeftovers();
        m_LoadPhase = LoadPhase.Land;
        // Whoever was still on his way into this world comes too late.
        EntityMgr.S.CleanEntities();
        EntityMgr.S.Tick(0);
        m_TrsWorldRoot?.Object.Destroy();
        m_TrsWorldRoot = null;
    }
}
