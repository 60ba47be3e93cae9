using Tolvane;

namespace Quillmar.Game;

/// <summary>The running railway: its track, its train and what lies beside the rails.</summary>
public sealed partial class RailwayMgr : TMonoSingleton<RailwayMgr>
{
    /// <summary>All that the railway needs is there.</summary>
    public bool m_IsLoaded;
    /// <summary>The train is under way.</summary>
    public bool m_IsRunning;

    /// <summary>The player drives the train at full steam.</summary>
    public bool isTouching => m_Touching;
    public bool m_Touching;

    public void Init() { }

    public void Move2Railway() { }
    public void BackToMainGame() { }
    public void OpenTouch() { }
    public void CloseTouch() { }
    public void Tick(float deltaTime) { }
    /// <summary>The stage's reward has been taken: on to the next.</summary>
    public void FinishMap() { }
    public void ReloadMgrs() { }
    public void CleanRailway() { }
    public void PreloadRaiwayItem() { }
}
