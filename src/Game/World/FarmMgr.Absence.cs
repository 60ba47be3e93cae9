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
    /// When he left a world, in seconds of play; below 0 if that was before this run of the game or its pauses. It is there only while he
    /// is away.
    /// </summary>
    static string LeftWorld(int map) => map == MapData.FurnitureWorld ? LeftTown : LeftForest + map;

    /// <summary>The minutes outside the game for which older saves owe the furniture town's reward, beside its clock.</summary>
    static int m_WillShowFurnitureOfflineMin
    {
        get => PlayerInfoMgr.data.unpaidFurnitureMin;
        set => PlayerInfoMgr.data.SetUnpaidFurnitureMin(value);
    }

    /// <summary>So much time outside the game is in the window that opens. A pause meanwhile is for the next one.</summary>
    long secondsOutside;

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
            // The other worlds hear of it when this one pays, and need not count it themselves.
            MoveClocksBack(-1);
            return;
        }
        crew.Seconds++;
        Rewards.Raise(crew.Wage, BonusMgr.GetDiggingBonus(crew.Price, crew.Seconds));
    }

    /// <summary>He is back, and gets what his crew has earned. A window that tells of a longer time away is read first.</summary>
    IEnumerator PayCrew()
    {
        var (wage, text) = (crew.Wage, UIMgr.S.IsPanelWanted(UIID.OfflinePanel) ? "Text_OfflineCrew" : "Text_Offline");
        yield return Wait.Seconds(CurtainSeconds);
        Rewards.Pay(wage, source: "offline");
        yield return Wait.For(static () => !UIMgr.S.IsPanelWanted(UIID.OfflinePanel));
        if (wage.amount > 0)
            FloatMessage.S.ShowMsg($"{TDLanguageTable.Get(text)}\n(coin) +{LongToShortHelper.Long2ShortStr(wage.amount)}");
    }

    /// <summary>The game has started, or he is back from the digging ground.</summary>
    void CheckOfflineReward()
    {
        isAwayDigging = false;
        if (!Offer())
            EventSystem.S.Send(EventID.CheckSignable);
    }

    /// <summary>The game goes on after a pause. While no world runs, the reward waits for the next one.</summary>
    public void OfferOfflineReward()
    {
        if (!IsBusy)
            Offer();
    }

    /// <summary>A forest pays for the time away from it.</summary>
    public void CheckFurnitureCauseOffline() => Offer();

    /// <summary>So does the furniture town.</summary>
    public void CheckFurnitureOfflineReward() => Offer();

    /// <summary>One window for all that the player was away for: in other worlds, and while the game was closed or paused.</summary>
    bool Offer()
    {
        // What is too short for a reward waits for more.
        secondsOutside = GameplayMgr.S.cachedOfflineSec >= Define.OFFLINE_MIN_SEC ? GameplayMgr.S.cachedOfflineSec : 0;
        var seconds = TimeAway + secondsOutside;
        if (seconds < Define.OFFLINE_MIN_SEC)
        {
            EndAbsence();
            return false;
        }
        UIMgr.S.OpenPanel(Maps.curMapIndex == MapData.FurnitureWorld ? UIID.FurnitureOfflinePanel : UIID.OfflinePanel, MinutesOf(seconds));
        return true;
    }

    /// <summary>The window is there and owes it to him. Had the game ended before, the next start would offer it again.</summary>
    internal void EndAbsence()
    {
        // This world's clock stands still until he leaves. The others pay for the time outside the game when he comes there.
        Preferences.Delete(LeftWorld(Maps.curMapIndex));
        GameplayMgr.S.cachedOfflineSec -= secondsOutside;
        MoveClocksBack(secondsOutside);
        secondsOutside = 0;
    }

    /// <summary>From the current world.</summary>
    static double TimeAway => Math.Max(0, Clock.Now - Preferences.GetFloat(LeftWorld(Maps.curMapIndex), (float)Clock.Now));

    internal static int MinutesOf(double seconds) => (int)Math.Min(seconds, Define.OFFLINE_MAX_SEC) / 60;

    /// <summary>The seconds of play begin anew with each start of the game.</summary>
    void ResetOfflineClocks()
    {
        AdoptOldClocks();
        MoveClocksBack(Preferences.GetFloat(LastSecond));
        NoteAbsence();
        EventSystem.S.Register(EngineEventID.OnApplicationQuit, (_, _) => NoteAbsence());
    }

    /// <summary>Older saves have one clock for all forests, which counts in the town alone, and another for the town.</summary>
    static void AdoptOldClocks()
    {
        const string LastAwayFrom = "offline_away_from";
        MoveBack(LeftTown, m_WillShowFurnitureOfflineMin * 60);
        m_WillShowFurnitureOfflineMin = 0;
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

    /// <summary>Those of all worlds that he has left: they pay for so much more time.</summary>
    static void MoveClocksBack(double seconds)
    {
        foreach (var map in Maps.lstPlayedMapIndex)
            MoveBack(LeftWorld(map), seconds);
    }

    static void MoveBack(string key, double seconds)
    {
        if (Preferences.Has(key))
            Preferences.Set(key, (float)(Preferences.GetFloat(key) - seconds));
    }

    static void Stamp(string key) => Preferences.Set(key, (float)Clock.Now);
}
