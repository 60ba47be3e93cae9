namespace Quillmar.Game;

/// <summary>A building of the hometown has something ready, or the town has all that the next one needs.</summary>
public class RedpointListener_Hometown() : RedpointListener(EventID.OnHometownBuildingProd,
    EventID.OnHometownBuildingTakeReward, EventID.OnHometownBuildingUnlock, EventID.OnHometownResUpdated)
{
    static HometownData Town => HometownInfoMgr.data;

    public override bool IsReady() =>
        Town.buildData.lstDatas.Exists(static building => building.prodAmount > 0)
            || HometownMgr.S.dataSO?.buildConfs.Exists(static site => Town.buildData.GetData(site.id).unlockState == 0
            && site.preIds.TrueForAll(static id => Town.buildData.GetData(id).unlockState > 0)
            && site.unlockNeeds.TrueForAll(static need => Town.resData.GetItemCount((int)need.m_Type) >= need.m_Need)) == true;
}
