using Tolvane;

namespace Quillmar.Game;

/// <summary>The game's tutorials.</summary>
public sealed class GuideModule : AbstractModule
{
    /// <summary>Unless the settings switch them off.</summary>
    public void StartGuide()
    {
        if (AppConfig.S.isGuideActive)
            GuideMgr.S.StartGuideTrack();
    }
}
