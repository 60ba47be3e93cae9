namespace Quillmar.Game;

/// <summary>The mines beside the railway, which give ore and are built out while the player is away.</summary>
public sealed partial class RailwayMgr
{
    void InitMine() { }

    public void PauseMine() { }
    public void ResumeMine() { }
}
