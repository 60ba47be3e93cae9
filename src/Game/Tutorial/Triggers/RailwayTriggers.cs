namespace Quillmar.Game;

/// <summary>A manager sits on the train. It hears no news: another trigger beside it has to bring the question up.</summary>
public sealed class RailwayMgrSettleTrigger() : NewsTrigger
{
    public override bool isReady => RailwayInfoMgr.data.wagonData.lstWagonInfos.Exists(wagon => wagon.settleId > 0);
}
