namespace Quillmar.Game;

/// <summary>A wagon of the train is empty, and a manager could ride on it.</summary>
public sealed class RailwaySeatFreeTrigger : WatchTrigger
{
    public override bool isReady => RedpointListener_RailwayMgrManage.HasFreeSeat();
}
