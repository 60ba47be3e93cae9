using System;
using System.Collections;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// The way to the digging ground and back. The map stays the same; its world ends and is built again.
public sealed partial class FarmMgr
{
    const string DigScene = "DigScene";

    /// <summary>Until the player sees his world again.</summary>
    const float CurtainSeconds = 0.6f;

    /// <summary>Until the words about his crew's pay are gone, in every language.</summary>
    const float WageSeconds = 5;

    /// <summary>Where the player stood when he left for the digging ground.</summary>
    Vector3? placeToReturnTo;

    /// <summary>Leaves for the digging ground.</summary>
    public void LoadLittleGame()
    {
        if (IsBusy || UIMgr.S.IsPanelWanted(UIID.HometownPanel))
            return;
        FarmGuideMgr.S.HideAllArrow();
        Leave(LoadDigGameWorld(), GameplayMgr.DiggingMusic);
    }

    IEnumerator LoadDigGameWorld()
    {
        // Nothing has a price any more when the world has ended.
        var price = GetMostValuableItemPrice();
        RailwayMgr.S.CleanRailway();
        RailwayMgr.S.PauseMine();
        // Their tabs and counters belong to the world.
        UIMgr.S.ClosePanelAsUIID(UIID.BottomBarPanel);
        UIMgr.S.ClosePanelAsUIID(UIID.GamingPanel);
        placeToReturnTo = TrsPlayer?.Position;
        yield return EndWorld(forgetsFigures: true);
        (isAwayDigging, crew) = (true, (Rewards.Owe(0, ItemTypeEnum.Coin), price, 0));
        yield return Wait.Seconds(0.2f);
        yield return FreeMemory();
        ResetLoadItemRes();
        yield return Wait.Seconds(0.2f);
        PackMgr.S.DealPlayerData(Maps.curMapIndex);
        yield return Wait.Seconds(0.1f);
        AddressableResMgr.S.UnloadSceneAsync(Scenes.Find(WorldScene));
        yield return LoadScene(DigScene);
        EventSystem.S.Send(EventID.OnLittleGameLoaded);
        yield return Wait.Seconds(0.1f);
        ReportNewWorld();
        gameMode = RavazeRoveZide.LittleGame;
        isSwitching = false;
        yield return Wait.Seconds(0.1f);
        EventSystem.S.Send(EventID.OnLittleGameLoadFinish);
        UIMgr.S.OpenPanel(UIID.DigGamingPanel);
        // It opens the curtain when its ground is there.
        DigGameMgr.S.StartGame();
        GameMgr.S.StartGuide();
    }

    static IEnumerator FreeMemory()
    {
        AddressableResMgr.S.ReleaseAllCachedAssets();
        yield return null;
        GC.Collect();
        yield return null;
    }

    /// <param name="quit2Main">Called when the world is there again.</param>
    public void QuitDigGame(Action? quit2Main)
    {
        if (m_GameMode == RavazeRoveZide.LittleGame && !isSwitching)
            Leave(LoadLumberMapFromDig(quit2Main), CurrentMusic);
    }

    IEnumerator LoadLumberMapFromDig(Action? quit2Main)
    {
        var hasBegunFloor = DigGameMgr.S.hasBegunFloor;
        DigGameMgr.S.QuitGame();
        UIMgr.S.ClosePanelAsUIID(UIID.DigGamingPanel);
        AddressableResMgr.S.UnloadSceneAsync(Scenes.Find(DigScene));
        yield return Wait.Seconds(0.2f);
        yield return FreeMemory();
        RailwayMgr.S.PreloadRaiwayItem();
        yield return Wait.Seconds(0.2f);
        CloseWindows();
        // The tabs, which open on the way, ask for it.
        gameMode = RavazeRoveZide.Normal;
        CheckPreloadPahase();
        yield return Wait.For(() => m_LoadPhase == LoadPhase.Running);
        yield return PaintedGround();
        isSwitching = false;
        RailwayMgr.S.ResumeMine();
        EventSystem.S.Send(EventID.OnSceneLoaded);
        quit2Main?.Invoke();
        yield return PayCrew();
        if (!hasBegunFloor)
            yield break;
        yield return Wait.Seconds(WageSeconds);
        FloatMessage.S.ShowMsg(TDLanguageTable.Get("Text_DigRefill"));
    }
}
