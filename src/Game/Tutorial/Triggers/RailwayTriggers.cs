namespace Quillmar.Game;

/// <summary>A manager sits on the train. It hears no news: another trigger beside it has to bring the question up.</summary>
public sealed class RailwayMgrSettleTrigger() : NewsTrigger
{
    public override bool isReady => RailwayInfoMgr.data.wagonData.lstWagonInfos.Exists(wagon => wagon.settleId > 0);
}

/// <summary>A wagon of the train is empty, and a manager could ride on it.</summary>
public sealed class RailwaySeatFreeTrigger : WatchTrigger
{
    public override bool isReady => RedpointListener_RailwayMgrManage.HasFreeSeat();
}

/// <summary>The train has broken something of the present stage.</summary>
public sealed class RailwayThingGoneTrigger : WatchTrigger
{
    public override bool isReady => RailwayInfoMgr.data.stageData.lstItems.Exists(static thing => thing.leftHp <= 0);
}
