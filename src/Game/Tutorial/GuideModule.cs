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

    public void InitCustomTrigger() => GuideMgr.RegisterAll<ITrigger>(GetType().Assembly, GuideMgr.S.RegisterGuideTrigger);
    public void InitCustomCommand() => GuideMgr.RegisterAll<AbstractGuideCommand>(GetType().Assembly, GuideMgr.S.RegisterGuideCommand);
}
