using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// What the player gets for the time in which he was away from the game or from one of its worlds.
public sealed partial class FarmMgr
{
    /// <summary>When he left for the furniture town, and when he left it, in seconds of play.</summary>
    const string LeftForTown = "FurnitureCauseOffline", LeftTown = "CaculateFurnitureOffline";

    /// <summary>Which of the two went on when the game was saved last, and the seconds of play then.</summary>
    const string LastAwayFrom = "offline_away_from", LastSecond = "offline_last_second";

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
            return;
        }
        crew.Seconds++;
        Rewards.Raise(crew.Wage, BonusMgr.GetDiggingBonus(crew.Price, crew.Seconds));
    }

    /// <summary>He is back, and sees what his crew has earned.</summary>
    void PayCrew()
    {
        Rewards.Pay(crew.Wage, source: "offline");
        if (crew.Wage.amount <= 0 || player == null)
            return;
        WorldNormalUIPanel.S.ShowPropReward(player.Transform.Position, ItemTypeEnum.Coin, crew.Wage.amount);
        FloatMessage.S.ShowMsg($"{TDLanguageTable.Get("Text_Offline")}\n(coin) +{LongToShortHelper.Long2ShortStr(crew.Wage.amount)}");
    }

    /// <summary>What is too short for a reward is kept, until it adds up.</summary>
    void CheckOfflineReward()
    {
        isAwayDigging = false;
        var seconds = GameplayMgr.S.cachedOfflineSec >= Define.OFFLINE_MIN_SEC ? GameplayMgr.S.cachedOfflineSec : 0;
        GameplayMgr.S.cachedOfflineSec -= seconds;
        OweInTown(seconds);
        // The last run of the game may have ended in the town.
        if (Preferences.GetFloat(LeftForTown) < 0)
            seconds += (long)TakeTimeSince(LeftForTown);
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
            MoveBack(LeftForTown, paused);
        else if (paused > 0)
            OweInTown(paused);
        UIMgr.S.OpenPanel(isTown ? UIID.FurnitureOfflinePanel : UIID.OfflinePanel, MinutesOf(elsewhere + paused));
    }

    internal static int MinutesOf(double seconds) => (int)Math.Min(seconds, Define.OFFLINE_MAX_SEC) / 60;

    /// <summary>The seconds of play begin anew with each start of the game. A stamp below 0 lies before it, and is not paid yet.</summary>
    void ResetOfflineClocks()
    {
        MoveBack(Preferences.GetText(LastAwayFrom), Preferences.GetFloat(LastSecond));
        foreach (var key in (string[])[LeftForTown, LeftTown])
            if (Preferences.GetFloat(key) > 0)
                Stamp(key);
        NoteAbsence();
        EventSystem.S.Register(EngineEventID.OnApplicationQuit, (_, _) => NoteAbsence());
    }

    /// <summary>Now and then, for the next run of the game: this one may end without a warning.</summary>
    public void NoteAbsence()
    {
        Preferences.Set(LastAwayFrom, m_GameMode == RavazeRoveZide.Furniture ? LeftForTown : LeftTown);
        Stamp(LastSecond);
    }

    static void MoveBack(string key, double seconds)
    {
        if (Preferences.Has(key))
            Preferences.Set(key, (float)(Preferences.GetFloat(key) - seconds));
    }

    static void Stamp(string key) => Preferences.Set(key, (float)Clock.Now);

    /// <summary>A normal map pays for the time in the furniture town.</summary>
    public void CheckFurnitureCauseOffline() => Offer(TakeTimeSince(LeftForTown), isTown: false);

    /// <summary>The furniture town pays for the time away from it.</summary>
    public void CheckFurnitureOfflineReward()
    {
        var seconds = TakeTimeSince(LeftTown) + m_WillShowFurnitureOfflineMin * 60;
        m_WillShowFurnitureOfflineMin = 0;
        Offer(seconds, isTown: true);
    }

    static double TakeTimeSince(string key)
    {
        var seconds = Clock.Now - Preferences.GetFloat(key, (float)Clock.Now);
        Stamp(key);
        return Math.Max(0, seconds);
    }
}
