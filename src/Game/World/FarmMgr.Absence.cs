using System;
using System.Collections;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// What the player gets for the time in which he was away from the game or from one of its worlds.
public sealed partial class FarmMgr
{
    const string LeftForest = "FurnitureCauseOffline", LeftTown = "CaculateFurnitureOffline";

    /// <summary>The seconds of play when the game was saved last.</summary>
    const string LastSecond = "offline_last_second";

    /// <summary>
    /// When he left a world, in seconds of play; below 0 if that was in an earlier run of the game. It is there only while he is away.
    /// </summary>
    static string LeftWorld(int map) => map == MapData.FurnitureWorld ? LeftTown : LeftForest + map;

    /// <summary>The minutes away for which the furniture town still owes its reward.</summary>
    static int m_WillShowFurnitureOfflineMin
    {
        get => PlayerInfoMgr.data.unpaidFurnitureMin;
        set => PlayerInfoMgr.data.SetUnpaidFurnitureMin(value);
    }

    /// <summary>The town has gone on selling too. Before the first visit nobody sells anything there: what older saves owe stays.</summary>
    static void OweInTown(long seconds)
    {
        if (Preferences.Has(FurnitureVisited))
            m_WillShowFurnitureOfflineMin = MinutesOf(seconds + m_WillShowFurnitureOfflineMin * 60);
    }

    bool isAwayDigging;
    float m_DigSeconds;

    /// <summary>
    /// While the player digs, his crew works on for the first minutes of each visit. What it earns is his at once, also if the
    /// game ends below ground. After that it is time away like any other.
    /// </summary>
    (OwedReward Wage, long Price, int Seconds) crew;

    void CountDigging()
    {
        m_DigSeconds += Clock.Delta;
        if (m_DigSeconds < 1)
            return;
        m_DigSeconds--;
        if (crew.Seconds >= Define.OFFLINE_MIN_SEC)
        {
            GameplayMgr.S.cachedOfflineSec++;
            // The town hears of it when a forest pays, and need not count it itself.
            MoveBack(LeftTown, -1);
            return;
        }
        crew.Seconds++;
        Rewards.Raise(crew.Wage, BonusMgr.GetDiggingBonus(crew.Price, crew.Seconds));
    }

    /// <summary>He is back, and gets what his crew has earned. A window that tells of a longer time away is read first.</summary>
    IEnumerator PayCrew()
    {
        var wage = crew.Wage;
        Rewards.Pay(wage, source: "offline");
        yield return Wait.For(static () => !UIMgr.S.IsPanelWanted(UIID.OfflinePanel));
        if (wage.amount > 0)
            FloatMessage.S.ShowMsg($"{TDLanguageTable.Get("Text_Offline")}\n(coin) +{LongToShortHelper.Long2ShortStr(wage.amount)}");
    }

    /// <summary>What is too short for a reward is kept, until it adds up.</summary>
    void CheckOfflineReward()
    {
        isAwayDigging = false;
        var seconds = GameplayMgr.S.cachedOfflineSec >= Define.OFFLINE_MIN_SEC ? GameplayMgr.S.cachedOfflineSec : 0;
        GameplayMgr.S.cachedOfflineSec -= seconds;
        OweInTown(seconds);
        // The last run of the game may have ended in the town.
        seconds += (long)TakeTimeAway();
        if (seconds >= Define.OFFLINE_MIN_SEC)
            UIMgr.S.OpenPanel(UIID.OfflinePanel, MinutesOf(seconds));
        else
            EventSystem.S.Send(EventID.CheckSignable);
    }

    /// <summary>The game goes on after a pause. While no world runs, the reward waits for the next one.</summary>
    public void OfferOfflineReward()
    {
        if (!IsBusy)
            Offer(0, m_GameMode == RavazeRoveZide.Furniture);
    }

    /// <summary>One window for all that the player was away for: in other worlds, and while the game was paused.</summary>
    void Offer(double elsewhere, bool isTown)
    {
        // Short ones are kept, until they add up.
        var paused = GameplayMgr.S.cachedOfflineSec >= Define.OFFLINE_MIN_SEC ? GameplayMgr.S.cachedOfflineSec : 0;
        if (elsewhere + paused < Define.OFFLINE_MIN_SEC)
            return;
        GameplayMgr.S.cachedOfflineSec -= paused;
        // The other world pays for the pause when he comes there.
        if (isTown)
            MoveBack(LeftWorld(Maps.GetLastNormalMapIndex()), paused);
        else if (paused > 0)
            OweInTown(paused);
        UIMgr.S.OpenPanel(isTown ? UIID.FurnitureOfflinePanel : UIID.OfflinePanel, MinutesOf(elsewhere + paused));
    }

    internal static int MinutesOf(double seconds) => (int)Math.Min(seconds, Define.OFFLINE_MAX_SEC) / 60;

    /// <summary>The seconds of play begin anew with each start of the game.</summary>
    void ResetOfflineClocks()
    {
        AdoptOldClocks();
        foreach (var map in Maps.lstPlayedMapIndex)
            MoveBack(LeftWorld(map), Preferences.GetFloat(LastSecond));
        NoteAbsence();
        EventSystem.S.Register(EngineEventID.OnApplicationQuit, (_, _) => NoteAbsence());
    }

    /// <summary>Older saves have one clock for all forests, which counts in the town alone, and another for the town.</summary>
    static void AdoptOldClocks()
    {
        const string LastAwayFrom = "offline_away_from";
        if (!Preferences.Has(LastAwayFrom))
            return;
        // None ran for the world that he was in, whatever they say.
        Preferences.Delete(LeftWorld(Maps.curMapIndex));
        // Nobody knows when he left the other forests: they pay from now on.
        foreach (var map in Maps.lstPlayedMapIndex)
            if (map != Maps.curMapIndex && map != MapData.FurnitureWorld)
                Preferences.Set(LeftWorld(map), Preferences.GetFloat(LastSecond));
        if (Preferences.GetText(LastAwayFrom) == LeftForest || Preferences.GetFloat(LeftForest) < 0)
            Preferences.Set(LeftWorld(Maps.GetLastNormalMapIndex()), Preferences.GetFloat(LeftForest));
        Preferences.Delete(LeftForest);
        Preferences.Delete(LastAwayFrom);
    }

    /// <summary>Now and then, for the next run of the game: this one may end without a warning.</summary>
    public void NoteAbsence() => Stamp(LastSecond);

    static void MoveBack(string key, double seconds)
    {
        if (Preferences.Has(key))
            Preferences.Set(key, (float)(Preferences.GetFloat(key) - seconds));
    }

    static void Stamp(string key) => Preferences.Set(key, (float)Clock.Now);

    /// <summary>A forest pays for the time in the furniture town and in other forests.</summary>
    public void CheckFurnitureCauseOffline() => Offer(TakeTimeAway(), isTown: false);

    /// <summary>The furniture town pays for the time away from it.</summary>
    public void CheckFurnitureOfflineReward()
    {
        var seconds = TakeTimeAway() + m_WillShowFurnitureOfflineMin * 60;
        m_WillShowFurnitureOfflineMin = 0;
        Offer(seconds, isTown: true);
    }

    /// <summary>He is back in the current world. Its clock stands still until he leaves.</summary>
    static double TakeTimeAway()
    {
        var left = LeftWorld(Maps.curMapIndex);
        var seconds = Clock.Now - Preferences.GetFloat(left, (float)Clock.Now);
        Preferences.Delete(left);
        return Math.Max(0, seconds);
    }
}
