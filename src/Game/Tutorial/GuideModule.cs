using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The game's guides: teaches the framework what the tables can name.</summary>
public sealed class GuideModule : AbstractModule
{
    bool isRegistered;

    /// <summary>The opening tutorial is over.</summary>
    public static bool GuideIsFinish() => GuideMgr.S.IsGuideFinish(Define.KEY_FINISH_GUIDE_INDEX);

    /// <summary>A world has begun. Nothing happens if the settings switch the guides off.</summary>
    public void StartGuide()
    {
        if (!AppConfig.S.isGuideActive)
            return;
        if (!isRegistered)
        {
            isRegistered = true;
            InitCustomTrigger();
            InitCustomCommand();
            EventSystem.S.Register(EngineEventID.OnGuideStepFinish, OnGuideStepFinish);
        }
        GuideMgr.S.StartGuideTrack();
        GuideMgr.S.isPaused = false;
    }

    /// <summary>
    /// Guides keep their progress at once. After a power failure they must not lead to what the saved world does not have yet.
    /// </summary>
    static void OnGuideStepFinish(int key, params object[] args) =>
        // Whatever ended the step may be only half done.
        Timer.S.Post2Really(static _ =>
        {
            WorldInfoMgr.Save();
            PlayerInfoMgr.Save();
        }, 0);

    public void InitCustomTrigger() =>
        Array.ForEach([
            typeof(UINodeInvisibleTrigger), typeof(UINodeVisibleCheckOldUserTrigger),
            typeof(FarmGuideTrigger), typeof(DelayTrigger), typeof(ItemEnoughTrigger),
            typeof(PlayerCoinEnoughTrigger), typeof(BuildingUnlockTrigger),
            typeof(ManagerUnlockTrigger), typeof(ResearchUpgradeTrigger), typeof(ResearchLvlTrigger),
            typeof(HometownResTrigger), typeof(SubUIClosedTrigger), typeof(CustomTopPanelTrigger),
            typeof(BattleEntranceTrigger), typeof(BattleStartTrigger),
            typeof(BattleChestTokenTrigger), typeof(BattleEquippedTrigger),
            typeof(EmpEmployedTrigger), typeof(HometownUnlockTrigger), typeof(RailwayMgrSettleTrigger),
            typeof(FurnitureUnlockTrigger), typeof(FurnitureModeTrigger), typeof(FunctionUnlockTrigger),
            typeof(StarLevelTrigger), typeof(VehicleEmpTrigger), typeof(MapUnlockTrigger),
            typeof(FrontPanelTrigger), typeof(OnMapTrigger), typeof(InWorldTrigger),
            typeof(QuietTrigger), typeof(NotTrigger), typeof(CanPayTrigger), typeof(MachineFedTrigger),
            typeof(LessonDueTrigger), typeof(LessonKnownTrigger), typeof(DigTrigger), typeof(RailwaySeatFreeTrigger),
            typeof(RailwayThingGoneTrigger),
        ], GuideMgr.S.RegisterGuideTrigger);

    public void InitCustomCommand() =>
        Array.ForEach([
            typeof(ShowJoystickGuideCommand), typeof(EventHighlightUICommand),
            typeof(EventButtonHackCommand), typeof(MyHighlightUICommand), typeof(GuideWordCommand),
            typeof(FarmGuideCommand), typeof(GuideTalkCommand), typeof(EventSendCommand),
            typeof(EventTransceiverCommand), typeof(CameraFocusCommand), typeof(VehicleFollowCommand),
            typeof(ClosePanelCommand), typeof(ManagerFocusCommand), typeof(StopJoystickCommand),
            typeof(EmptyCommand), typeof(RailwayPressCommand), typeof(EnableJoystickCommand),
            typeof(CoinCheckCommand), typeof(CameraFocusAreaCommand),
        ], GuideMgr.S.RegisterGuideCommand);
}
