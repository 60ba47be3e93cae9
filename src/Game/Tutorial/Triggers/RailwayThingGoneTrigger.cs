namespace Quillmar.Game;

/// <summary>The train has broken something of the present stage.</summary>
public sealed class RailwayThingGoneTrigger : WatchTrigger
{
    public override bool isReady => RailwayInfoMgr.data.stageData.lstItems.Exists(static thing => thing.leftHp <= 0);
}
