using Tolvane;

namespace Quillmar.Game;

/// <summary>The game's tutorials.</summary>
public sealed class GuideModule : AbstractModule
{
    const int LastOfOpening = 15;

    /// <summary>The first steps are over.</summary>
    public static bool GuideIsFinish() => GuideMgr.S.IsGuideFinish(LastOfOpening);

    /// <summary>Unless the settings switch them off.</summary>
    public void StartGuide()
    {
        if (AppConfig.S.isGuideActive)
            GuideMgr.S.StartGuideTrack();
    }
}
