using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// What the player gets for the time in which he was away from the game or from one of its worlds.
public sealed partial class FarmMgr
{
    /// <summary>When he left for the furniture town, and when he left it, in seconds of play.</summary>
    const string LeftForTown = "FurnitureCauseOffline", LeftTown = "CaculateFurnitureOffline";

    /// <summary>The minutes away for which the furniture town still owes its reward.</summary>
    static int m_WillShowFurnitureOfflineMin
    {
        get => PlayerInfoMgr.data.unpaidFurnitureMin;
        set => PlayerInfoMgr.data.SetUnpaidFurnitureMin(value);
    }

    /// <summary>The town has gone on selling too. Before the first visit nothing adds up there.</summary>
    static void OweInTown(long seconds) =>
        m_WillShowFurnitureOfflineMin = MinutesOf(seconds + (Preferences.Has(FurnitureVisited) ? m_WillShowFurnitureOfflineMin * 60 : 0));

    void CheckOfflineReward()
    {
        var seconds = GameplayMgr.S.cachedOfflineSec;
        GameplayMgr.S.cachedOfflineSec = 0;
        if (seconds < Define.OFFLINE_MIN_SEC)
        {
            EventSystem.S.Send(EventID.CheckSignable);
            return;
        }
        OweInTown(seconds);
        UIMgr.S.OpenPanel(UIID.OfflinePanel, MinutesOf(seconds));
    }

    /// <summary>The game goes on after a pause. While no world runs, the reward waits for the next one.</summary>
    public void OfferOfflineReward()
    {
        var seconds = GameplayMgr.S.cachedOfflineSec;
        if (m_LoadPhase < Running || seconds < Define.OFFLINE_MIN_SEC)
            return;
        GameplayMgr.S.cachedOfflineSec = 0;
        var isTown = m_GameMode == RavazeRoveZide.Furniture;
        // The other world pays when he comes there.
        if (isTown)
            Preferences.Set(LeftForTown, Preferences.GetFloat(LeftForTown) - seconds);
        else
            OweInTown(seconds);
        UIMgr.S.OpenPanel(isTown ? UIID.FurnitureOfflinePanel : UIID.OfflinePanel, MinutesOf(seconds));
    }

    internal static int MinutesOf(double seconds) => (int)Math.Min(seconds, Define.OFFLINE_MAX_SEC) / 60;

    /// <summary>The seconds of play begin anew with each start of the game.</summary>
    static void ResetOfflineClocks()
    {
        foreach (var key in (string[])[LeftForTown, LeftTown])
            if (Preferences.Has(key))
                Stamp(key);
    }

    static void Stamp(string key) => Preferences.Set(key, (float)Clock.Now);

    /// <summary>A normal map pays for the time in the furniture town.</summary>
    public void CheckFurnitureCauseOffline() => PayForTimeSince(LeftForTown, UIID.OfflinePanel);

    /// <summary>The furniture town pays for the time away from it.</summary>
    public void CheckFurnitureOfflineReward()
    {
        if (m_WillShowFurnitureOfflineMin == 0)
        {
            PayForTimeSince(LeftTown, UIID.FurnitureOfflinePanel);
            return;
        }
        UIMgr.S.OpenPanel(UIID.FurnitureOfflinePanel, m_WillShowFurnitureOfflineMin);
        m_WillShowFurnitureOfflineMin = 0;
    }

    static void PayForTimeSince(string key, UIID panel)
    {
        var seconds = Clock.Now - Preferences.GetFloat(key, (float)Clock.Now);
        if (seconds >= Define.OFFLINE_MIN_SEC)
            UIMgr.S.OpenPanel(panel, MinutesOf(seconds));
        Stamp(key);
    }
}
