using Tolvane;

namespace Quillmar.Game;

/// <summary>The running railway: its track, its train and what lies beside the rails.</summary>
public sealed partial class RailwayMgr : TMonoSingleton<RailwayMgr>
{
    /// <summary>All that the railway needs is there.</summary>
    public bool m_IsLoaded;
    /// <summary>The train is under way.</summary>
    public bool m_IsRunning;

    public void Init() { }

    public void Move2Railway() { }
    public void Tick(float deltaTime) { }
    public void PauseMine() { }
    public void ResumeMine() { }
    public void ReloadMgrs() { }
    public void CleanRailway() { }
    public void PreloadRaiwayItem() { }
}
