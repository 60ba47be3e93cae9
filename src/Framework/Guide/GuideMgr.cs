namespace Tolvane;

/// <summary>Leads the player through the tutorials.</summary>
public sealed class GuideMgr : TMonoSingleton<GuideMgr>
{
    /// <summary>Watches for the moments at which unfinished tutorials begin.</summary>
    public void StartGuideTrack() { }

    public bool IsGuideFinish(int guideId) => false;
}
