using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The small town beside the main world. Its buildings go on producing while the town is not shown and the game is closed.
/// </summary>
public sealed partial class HometownMgr : TSingleton<HometownMgr>
{
    /// <summary>Every second; -1 before the first world.</summary>
    int m_Timer = -1;

    /// <summary>None if the game has no hometown.</summary>
    public HometownBuildingSO? dataSO { get; internal set; }

    static HometownData Data => HometownInfoMgr.data;

    /// <summary>With the first world, and again after each visit to the digging ground.</summary>
    public void Init()
    {
        if (m_Timer > 0)
            return;
        dataSO = Assets.Get<HometownBuildingSO>("Config/HometownBuildingConfig");
        _ = new HometownInfoMgr();
        CatchUp();
        m_Timer = Timer.S.Post2Really(OnTimerTick, 1, -1);
        EventSystem.S.Register(EngineEventID.OnApplicationPauseChange, OnPauseChange);
    }

    static void OnTimerTick(int count) => Data.buildData.CheckProdTime();

    /// <summary>What was produced while nobody counted.</summary>
    static void CatchUp()
    {
        foreach (var building in Data.buildData.lstDatas)
        {
            var before = building.prodAmount;
            building.CheckOfflineProduction();
            if (building.prodAmount != before)
                EventSystem.S.Send(EventID.OnHometownBuildingProd, building.id);
        }
    }

    static void OnPauseChange(int key, params object[] args)
    {
        if (args is [false, ..])
            CatchUp();
    }

    public void Tick(float deltaTime) { }

    /// <summary>Does nothing for a building that is open already, or that the town cannot pay for.</summary>
    public void Try2UnlockBuilding(int index)
    {
        if (Data.buildData.GetData(index).unlockState != 0
            || m_DictBuildings.GetValueOrDefault(index) is not { } building || !building.Unlock())
            return;
        Rewards.Keep();
        EventSystem.S.Send(EventID.OnHometownBuildingUnlock, index);
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UP, replace: true);
        GameReports.Send(Define.EVENT_HT_UNLOCK, ("p_id", index));
    }

    /// <param name="isSingle">With a sound of its own.</param>
    public void TakeBuildingProduction(int id, bool isSingle)
    {
        var building = Data.buildData.GetData(id);
        if (building.GetConf() is not { } conf || building.TakeProduction() is not (> 0 and var amount))
            return;
        PackMgr.S.AddPlayerItem(amount, conf.rewardType);
        Rewards.Keep();
        EventSystem.S.Send(EventID.OnHometownBuildingTakeReward, id);
        if (isSingle)
            AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UP, replace: true);
        GameReports.Send(Define.EVENT_HT_REWARD, ("p_id", id), ("p_type", conf.rewardType.ToString()), ("p_count", amount));
    }

    public void TakeAllBuildProduction()
    {
        var stocked = Data.buildData.lstDatas.FindAll(building => building is { unlockState: > 0, prodAmount: > 0 });
        if (stocked.Count == 0)
        {
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Hometown_nothing"));
            return;
        }
        foreach (var building in stocked)
            TakeBuildingProduction(building.id, isSingle: false);
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UP, replace: true);
        GameReports.Send(Define.EVENT_HTCLAIM_ALL);
    }
}
