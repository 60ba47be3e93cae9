using System;
using System.Collections.Generic;
using System.Net.NetworkInformation;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Begins the play, and keeps what belongs to the player as long as it lasts: his record, his music and his time.</summary>
public sealed class GameplayMgr : TMonoSingleton<GameplayMgr>
{
    const int RecordSeconds = 60;
    const float BuzzSeconds = 0.1f;

    /// <summary>What <see cref="PlayBGM"/> plays.</summary>
    public const int FirstWorldMusic = 0, SecondWorldMusic = 1, RailwayMusic = 2, DiggingMusic = 3, BattleMusic = 4, TownMusic = 5,
        ThirdWorldMusic = 6;

    static readonly Dictionary<int, string> music = new()
    {
        [FirstWorldMusic] = AudioID.BGM_WAVE, [SecondWorldMusic] = AudioID.BGM, [ThirdWorldMusic] = AudioID.BGM_COAST,
        [RailwayMusic] = AudioID.AUDIO_RAILWAY, [DiggingMusic] = AudioID.BGM_DIG, [BattleMusic] = AudioID.BGM_BATTLE,
        [TownMusic] = AudioID.BGM_TOWN,
    };

    PlayerInfoMgr m_PlayInfoMgr = null!;
    int m_GameplayTimer, m_NoteTimer, m_BGMId;
    float m_BuzzLocker;

    public bool buzzState { get; set; } = true;

    /// <summary>How long the player was away. Whoever rewards him for it sets it back to 0.</summary>
    public long cachedOfflineSec
    {
        get => PlayerInfoMgr.data.unpaidOfflineSec;
        internal set => PlayerInfoMgr.data.SetUnpaidOfflineSec(value);
    }

    public void InitGameplay()
    {
        m_PlayInfoMgr = new();
        StartGameplay();
    }

    void StartGameplay()
    {
        DataCustomMgr.S.Init();
        IapRewardMgr.S.Init();
        LoadGlobalRes();
        SavedGame.Failed += TellOfFailure;
        if (SavedGame.IsFailing)
            TellOfFailure();
        EventSystem.S.Register(EngineEventID.OnApplicationPauseChange, OnGamePauseChange);
        EventSystem.S.Register(EngineEventID.OnApplicationFocusChange, OnGameFocusChange);
        EventSystem.S.Register(EngineEventID.OnLanguageTableSwitchFinish, static (_, _) => AutoTranslationImg.ReTranslationAll());
        UIMgr.S.OpenPanel(UIID.CrossPanel);
        UIMgr.S.OpenTopPanel(UIID.WorldTopUIPanel, null);
        UIMgr.S.OpenBottomPanel(UIID.WorldNormalUIPanel, _ => StartWorld());
        ScheduleNotification();
    }

    static void TellOfFailure() =>
        MsgBox.S.Show("", TDLanguageTable.Get("Save_Failing"), modal: true,
            MsgBoxUIStyle.S_Context_OK, null, null, TDLanguageTable.Get("Button_Ok"));

    public void LoadGlobalRes()
    {
        EffectControl.S.InitEffectControl();
        InitAudio();
    }

    public bool CheckisOnline() => NetworkInterface.GetIsNetworkAvailable();

    void InitAudio()
    {
        SoundButton.defaultClickSound = AudioID.BTN;
        AudioMgr.S.SetSound3dDistance(0, 15);
    }

    void StartWorld()
    {
        FarmMgr.S.Init();
        AdsPlayMgr.S.Init();
        CheckTimeReward(false);
    }

    /// <param name="id">Such as <see cref="RailwayMusic"/>; any other leaves the music as it is.</param>
    public void PlayBGM(int id, float volume)
    {
        if (music.TryGetValue(id, out var name))
        {
            m_BGMId = AudioMgr.S.PlayBg(name);
            ForgetMusic(id);
        }
        AudioMgr.S.SetVolume(m_BGMId, volume);
    }

    /// <summary>Music is large. Besides what is heard, only that of the world stays, to which the player returns from everywhere.</summary>
    static void ForgetMusic(int heard)
    {
        var home = FarmMgr.MusicOf(WorldInfoMgr.data.mapData.GetLastNormalMapIndex());
        foreach (var (id, name) in music)
            if (id != heard && id != home)
            {
                AddressableResMgr.S.ReleaseCachedAssetByName(name);
                Assets.Release<Sound>(name);
            }
    }

    /// <summary>A journey begins: the music fades away, and that of the next place is made before the player arrives.</summary>
    public void EndBGM(int next)
    {
        AudioMgr.S.Stop(m_BGMId);
        AddressableResMgr.S.LoadAssetAsyncByName<Sound>(music[next], null);
    }

    static void ScheduleNotification()
    {
        var text = TDLanguageTable.Get($"Push_notification{RandomHelper.Range(1, 5)}");
        NotificationCenter.SendNotification(App.ProductName, text, 17, 32);
    }

    /// <param name="isPauseCheck">The game goes on after a pause; else it has just started.</param>
    public void CheckTimeReward(bool isPauseCheck)
    {
        if ((long?)SavedTime.SecondsSinceStamp(PlayerInfoMgr.data.lastPlayTimeString) is { } seconds)
        {
            // What nobody has rewarded yet is not lost. Short breaks alone never add up.
            cachedOfflineSec = seconds < Define.OFFLINE_MIN_SEC ? Math.Max(cachedOfflineSec, seconds) : cachedOfflineSec + seconds;
            Log.i("Away for {0} seconds", cachedOfflineSec);
        }
        if (isPauseCheck)
            PlayerInfoMgr.data.SetLastPlayTime(CustomExtensions.GetTimeStamp());
        else
            StartTimeRecord();
    }

    public void StartTimeRecord()
    {
        OnGameTimeRecord(0);
        Timer.S.Cancel(m_GameplayTimer);
        m_GameplayTimer = Timer.S.Post2Really(OnGameTimeRecord, RecordSeconds, -1);
        Timer.S.Cancel(m_NoteTimer);
        m_NoteTimer = Timer.S.Post2Really(static _ => NoteTime(), 1, -1);
    }

    /// <summary>Each save tells until when the player was here: what he earned by then is not paid again as time away.</summary>
    static void NoteTime()
    {
        PlayerInfoMgr.data.SetLastPlayTime(CustomExtensions.GetTimeStamp());
        FarmMgr.S.NoteAbsence();
    }

    void OnGameTimeRecord(int count)
    {
        NoteTime();
        BeginDay();
        PlayerInfoMgr.Save();
        WorldInfoMgr.Save();
        if (count > 0 && count % 5 == 0)
            DataAnalysisMgr.S.AddUserProp("p_gametime_min", ZOVA.ThinkingData, 5);
    }

    /// <summary>If it is a new one.</summary>
    static void BeginDay()
    {
        PlayerInfoMgr.data.ResetDailyData();
        // A pause may end before there is a world.
        WorldInfoMgr.data?.ResetDailyData();
    }

    void OnGamePauseChange(int key, params object[] args)
    {
        if (args is not [false, ..])
            return;
        Log.i("Game Unpause.");
        CheckTimeReward(true);
        FarmMgr.S.OfferOfflineReward();
        // The day's gift waits until he has closed that window.
        BeginDay();
    }

    static void OnGameFocusChange(int key, params object[] args)
    {
        if (args is [false, ..])
            PlayerInfoMgr.Save();
    }

    /// <summary>Shakes the device for so many milliseconds, but not again and again.</summary>
    public void GameBuzz(long time)
    {
        if (!buzzState || m_BuzzLocker > 0)
            return;
        CustomExtensions.DoBuzz(time);
        m_BuzzLocker = BuzzSeconds;
    }

    protected override void OnFrame()
    {
        if (m_BuzzLocker > 0)
            m_BuzzLocker -= Clock.Delta;
    }
}
