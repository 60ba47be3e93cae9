using Tolvane;

namespace Quillmar.Game;

/// <summary>The game's tutorials.</summary>
public sealed class GuideModule : AbstractModule
{
    /// <summary>The opening tutorial is over.</summary>
    public static bool GuideIsFinish() => GuideMgr.S.IsGuideFinish(Define.KEY_FINISH_GUIDE_INDEX);

    /// <summary>Unless the settings switch them off.</summary>
    public void StartGuide()
    {
        if (AppConfig.S.isGuideActive)
            GuideMgr.S.StartGuideTrack();
    }
}
